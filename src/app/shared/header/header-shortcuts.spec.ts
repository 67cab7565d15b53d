import { ConfigDefaults, type HeaderShortcut } from '@app/core/cloud/config-defaults';
import { shortcutsToShow } from './header-shortcuts';

const phone = vi.hoisted(() => ({ system: 'web' }));
vi.mock('@capacitor/core', () => ({
  Capacitor: { isNativePlatform: () => phone.system !== 'web', getPlatform: () => phone.system },
}));

function shortcut(title: string, fields: Partial<HeaderShortcut>): Record<string, HeaderShortcut> {
  return { [title]: { ...ConfigDefaults.HEADER_SHORTCUTS[0], title, ...fields } };
}

const stored = [
  shortcut('late', { versionAndroid: '6.24.1', 'priority-android-sinNFC': 1, priority: 3 }),
  shortcut('old', { versionAndroid: '6.9.0', 'priority-android-sinNFC': 3, priority: 2 }),
  shortcut('any', { versionAndroid: undefined, 'priority-android-sinNFC': 2, priority: 1 }),
  shortcut('ios', { platform: ['ios'], versionIos: '60.18' }),
  shortcut('hidden', { visible: 0 }),
];

describe('shortcuts in the header', () => {
  it.each([
    ['android', '6.24', ['late', 'any', 'old']],
    ['android', '6.18.2', ['old']],
    ['android', undefined, []],
    ['ios', '60.24', ['any', 'ios', 'old', 'late']],
    ['web', undefined, []],
  ])('%s %s', (system, version, titles) => {
    phone.system = system;
    expect(shortcutsToShow(stored, version).map(({ title }) => title)).toEqual(titles);
  });

  it('are the built-in ones while the bank shows none', () => {
    phone.system = 'android';
    expect(shortcutsToShow([shortcut('hidden', { visible: '0' })], '6.24.0')).toEqual(
      ConfigDefaults.HEADER_SHORTCUTS,
    );
  });
});
