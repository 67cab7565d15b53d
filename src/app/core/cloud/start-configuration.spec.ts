import { DefaultMenu } from '@app/core/constants/menu-constants';
import { ConfigDefaults } from './config-defaults';
import { readStartConfiguration } from './start-configuration';

describe('of the start configuration', () => {
  const { inicio, pagos } = DefaultMenu.primary;
  const [shortcut] = ConfigDefaults.HEADER_SHORTCUTS;

  it.each([
    ['menu', { primary: { inicio, pagos: null }, secondary: {} }, { primary: { inicio } }],
    ['menu', { primary: { pagos, other: { title: 'Sin destino' } } }, { primary: { pagos } }],
    ['menu', 'summer', {}],
    ['headerHome', [null, { chat: shortcut, none: null }], [{ chat: shortcut }]],
    ['headerHome', { chat: shortcut }, []],
    ['anniversaryMsg', { hide: false, message: 1 }, { hide: false }],
    ['anniversaryMsg', { hide: true, message: ['30', null] }, { hide: true, message: ['30'] }],
    ['InformationLinks', { infoAccounts: {}, infoCards: null }, { infoAccounts: {} }],
  ] as const)('%s: %o, the app keeps %o', (field, configured, kept) => {
    expect(readStartConfiguration({ [field]: configured })[field]).toEqual(kept);
  });
});
