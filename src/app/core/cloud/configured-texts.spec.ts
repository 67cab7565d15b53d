import {
  getErrorTransferMessageFromFirebase,
  getInfoLinkConfig,
  type InfoLinkConfig,
} from './configured-texts';

describe("the dialog for a failure's code", () => {
  const map = {
    transfer: {
      getDirectoryIop: {
        '12': { message: 'No afiliado' },
        '21': { interface: ['title'], title: 'Límite', internalNote: 'no es para el cliente' },
      },
    },
  };

  it.each([
    [
      '12',
      {
        title: 'Ocurrió un error',
        message: 'No afiliado',
        primaryButtonText: 'Entendido',
        icon: 'i-alert-purple',
      },
    ],
    ['21', { title: 'Límite' }],
    ['99', null],
  ])('%s', (code, dialog) => {
    expect(getErrorTransferMessageFromFirebase(map, code, 'transfer', 'getDirectoryIop')).toEqual(dialog);
  });
});

describe('the information link of a product', () => {
  const link = (isVisible: boolean, isGeneralVisible: boolean) =>
    ({ isVisible, isGeneralVisible }) as InfoLinkConfig;
  const general = link(true, true);
  const own = link(true, false);
  const links = { infoAccounts: { general, own, hidden: link(false, false), replaced: link(false, true) } };

  it.each([
    ['own', own],
    ['replaced', general],
    ['hidden', {}],
    ['unknown', general],
  ])('%s', (product, expected) => {
    expect(getInfoLinkConfig(links, product, 'general', 'infoAccounts')).toEqual(expected);
  });
});
