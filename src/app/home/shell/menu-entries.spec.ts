import { Capacitor } from '@capacitor/core';
import type { MenuEntry } from '@app/core/constants/menu-constants';
import { Environment } from '@app/core/environment/environment';
import { menuEntries } from './menu-entries';

function entry(title: string, order: number, fields: Partial<MenuEntry> = {}): MenuEntry {
  const route = `/home/${title}`;
  return {
    title,
    route,
    orderDesktop: order,
    orderMobile: -order,
    visibleDesktop: true,
    visibleMobile: true,
    ...fields,
  };
}

const configured = {
  primary: {
    third: entry('c', 3),
    first: entry('a', 1, { minAndroidVersion: '7.0' }),
    second: entry('b', 2, { visibleMobile: false }),
  },
};

describe('the side menu lists', () => {
  afterEach(() => vi.restoreAllMocks());

  it.each([
    ['desktop', 'web', undefined, 'abc'],
    ['mobile', 'web', undefined, 'ca'],
    ['mobile', 'android', '6.18.3', 'c'],
    ['mobile', 'android', '6.18.2', ''],
    ['mobile', 'android', '7.1', 'ca'],
    ['mobile', 'android', undefined, 'ca'],
  ] as const)('on %s %s %s: %s', (device, system, version, titles) => {
    vi.spyOn(Capacitor, 'isNativePlatform').mockReturnValue(system !== 'web');
    vi.spyOn(Capacitor, 'getPlatform').mockReturnValue(system);
    const entries = menuEntries('primary', configured, device, version);
    expect(entries.map(({ title }) => title).join('')).toBe(titles);
  });

  it('its own entries in place of a group that is not configured', () => {
    const entries = menuEntries('secondary', configured, 'desktop');
    expect(entries.map(({ title }) => title)).toEqual(['Ajustes', 'Red de agencias', 'Agencias KasNet']);
  });

  it.each([true, false])('transfers while they are on: %s', (enabled) => {
    Environment.TRANSFERS_ENABLED = enabled;
    const titles = menuEntries('primary', undefined, 'desktop').map(({ title }) => title);
    Environment.TRANSFERS_ENABLED = true;
    expect(titles.includes('Transferencias')).toBe(enabled);
    expect(titles).toContain('Pagos');
  });
});
