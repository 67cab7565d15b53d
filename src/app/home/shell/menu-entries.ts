import { DefaultMenu, type MenuConfiguration, type MenuEntry } from '@app/core/constants/menu-constants';
import { HomeRoutes } from '@app/core/constants/route-constants';
import { Environment } from '@app/core/environment/environment';
import { isNewEnough } from '@app/core/phone/required-version';

/** What the side menu lists on this device, in its order. A group that the bank has not configured is the app's own. */
export function menuEntries(
  group: keyof MenuConfiguration,
  configured: Partial<MenuConfiguration> | undefined,
  device: 'desktop' | 'mobile',
  installedVersion = 'Infinity',
): MenuEntry[] {
  const [visible, order] =
    device === 'desktop'
      ? (['visibleDesktop', 'orderDesktop'] as const)
      : (['visibleMobile', 'orderMobile'] as const);
  return Object.values(configured?.[group] ?? DefaultMenu[group])
    .filter((entry) => entry[visible])
    .filter(({ route }) => Environment.TRANSFERS_ENABLED || route !== `/${HomeRoutes.TRANSFERS}`)
    .filter(({ minAndroidVersion, minIOSVersion }) =>
      isNewEnough(installedVersion, { android: minAndroidVersion, ios: minIOSVersion }),
    )
    .sort((one, other) => one[order] - other[order]);
}
