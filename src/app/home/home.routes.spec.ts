import { DefaultMenu } from '@app/core/constants/menu-constants';
import { HomeRoutes } from '@app/core/constants/route-constants';
import { homeRoutes } from './home.routes';

it('each page that the menu does not lead to names the entry that does', () => {
  const entries = [DefaultMenu.primary, DefaultMenu.secondary].flatMap((group) => Object.values(group));
  // The menu has a button apart for emergencies.
  const menu = ['/home/', `/${HomeRoutes.EMERGENCY}`, ...entries.map(({ route }) => route)];
  const pages = homeRoutes[0].children!.filter(({ redirectTo }) => !redirectTo);
  const strays = pages.filter(({ path, data }) => !menu.includes(data?.['menuEntry'] ?? `/home/${path}`));
  expect(strays.map(({ path }) => path)).toEqual([]);
});
