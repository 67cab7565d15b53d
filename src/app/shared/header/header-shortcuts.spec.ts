import { Capacitor } from '@capacitor/core';
import { ConfigDefaults, type HeaderShortcut } from '@app/core/cloud/config-defaults';
import { shortcutsToShow } from './header-shortcuts';

function runOn(system: string): void {
  vi.spyOn(Capacitor, 'isNativePlatform').mockReturnValue(system !== 'web');
  vi.spyOn(Capacitor, 'getPlatform').mockReturnValue(system);
}

function shortcut(title: string, fields: Partial<HeaderShortcut>): Record<string, HeaderShortcut> {
  return { [title]: { ...ConfigDefaults.HEADER_SHORTCUTS[0], title, ...fields } };
}

const stored = [
  shortcut('late', { versionAndroid: '6.24.1', 'priority-android-sinNFC': 1, priority: 3 }),
  shortcut('old', { versionAndroid: '6.9.0', 'priority-android-sinNFC': 3, priority: 2 }),
  shortcut('any', { versionAndroid: undefined, 'priority-android-sinNFC': 2, priority: 1 }),
  shortcut('ios', { platform: ['ios'], versionIos: '60.18' }),
  shortcut('touch', { platform: ['nfc'], 'priority-android': 0 }),
  shortcut('hidden', { visible: 0 }),
];

describe('shortcuts in the header', () => {
  afterEach(() => vi.restoreAllMocks());

  it.each([
    ['android', '6.24', false, ['late', 'any', 'old']],
    ['android', '6.24', true, ['touch', 'late', 'old', 'any']],
    ['android', '6.18.2', false, ['old']],
    ['android', undefined, false, []],
    ['ios', '60.24', true, ['any', 'ios', 'old', 'late']],
    ['web', undefined, false, []],
  ])('%s %s, pays by touch: %s', (system, version, nfcAccepted, titles) => {
    runOn(system);
    expect(shortcutsToShow(stored, version, nfcAccepted).map(({ title }) => title)).toEqual(titles);
  });

  it('are the built-in ones while the bank shows none', () => {
    runOn('android');
    expect(shortcutsToShow([shortcut('hidden', { visible: '0' })], '6.24.0')).toEqual(
      ConfigDefaults.HEADER_SHORTCUTS,
    );
  });
});
