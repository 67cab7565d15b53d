import { toDataURL } from 'qrcode';
import type { Data } from './documents.ts';

/** How the bank has configured the app: switches, texts, menus and buttons. */
export const configuration: Record<string, Data> = {
  'appData/initConfig': {
    anniversaryMsg: {},
    headerHome: [
      {
        whatsapp: {
          title: 'whatsapp',
          icon: 'i-whatsappemergency-purple',
          navigateTo: 'https://chat.example/51955501000',
          navigateType: 'E',
          platform: ['ios', 'nfc', 'android', 'web'],
          ...samePriority(1),
          visible: true,
          versionAndroid: '6.18.3',
          versionIos: '60.18',
        },
      },
    ],
    errorMessages: {
      transfer: {
        getDirectoryIop: {
          '12': { message: 'Este número no está afiliado a ninguna billetera o banco.' },
        },
        getWidgetTokenIop: {
          '21': {
            interface: ['title', 'message', 'primaryButtonText', 'icon'],
            title: 'Superaste tu límite del día',
            message: 'Mañana podrás volver a transferir a tus contactos.',
            primaryButtonText: 'Entendido',
            icon: 'i-alert-purple',
          },
        },
        validateTokenIop: {
          '31': { message: 'El banco de tu contacto no respondió. No se hizo ningún cargo a tu cuenta.' },
        },
      },
    },
    InformationLinks: {
      infoAccounts: {
        '000000': infoLink('Conoce las tasas y comisiones de tu cuenta', 'https://www.zelmar.example/tasas'),
        '0000TC': infoLink('Conoce las tasas de tu tarjeta', 'https://www.zelmar.example/tarjetas/tasas'),
        TC_ADICIONAL: { ...infoLink('', ''), isVisible: false, isGeneralVisible: false },
      },
    },
    blacklistSynerise: [],
    synerise: { urlSliderImage: '' },
  },
  'appData/loansOnOff': {
    tiramo: {
      ...loanSwitch('tiramoAmount', 1_000, 40_000),
      insuranceConfig: lifeInsurance(),
    },
    tiramoReengagement: {
      ...loanSwitch('tiramoReengagementAmount', 1_000, 40_000),
      insuranceConfig: lifeInsurance(),
      reengagementEnabled: true,
      enableWhiteListReengagement: false,
    },
    kwanta: loanSwitch('kwantaAmount', 300, 15_000),
  },
  'appData/maintenanceModalConfig': {
    active: false,
    mode: 'on-error',
    errorCountLimit: 10,
    blockDurationSeconds: 10,
    platformDesktop: true,
    platformMobile: true,
    subtitle: 'Estamos mejorando para ti. Vuelve a intentarlo en unos minutos.',
    forbiddenDigits: '',
  },
  'appData/data-emergency': {
    desdeCelular: '(01) 555-0100',
    desdeEEUU: '+1 555-010-0199',
    desdeOtrosPaises: '+51 1 555-0100',
    whatsApp: '+51 955 501 000',
  },
  'appData/updateApp': {
    isActive: true,
    androidForceUpdateVersion: '6.10.0',
    iosForceUpdateVersion: '60.10',
    backwardVersionMaxAllowed: 0,
    forceMessageTitle: '',
    forceUpdateMessage: '',
  },
  'appData/footer-mobile/buttons-v2/agencias': footerButton(
    1,
    'agencias',
    'i-branch-office',
    'zelmar-agencies',
  ),
  'appData/footer-mobile/buttons-v2/kelvo': footerButton(2, 'kelvo', 'i-pin-card-kelvo', 'intro-kelvo'),
  'appData/footer-mobile/buttons-v2/contacto': {
    ...footerButton(3, 'contáctanos', 'i-whatsapp', 'https://chat.example/51955501000'),
    navigateType: 'E',
  },
  'appData/footer-mobile/buttons-v2/emergencias': footerButton(4, 'emergencias', 'i-emergency', 'emergency'),

  'config/kelvo': {
    faq: [
      {
        order: 1,
        question: '¿Qué es Kelvo?',
        answer: 'Es tu token digital: con él autorizas tus operaciones desde tu celular, sin esperar un SMS.',
      },
      {
        order: 2,
        question: '¿Puedo tener Kelvo en más de un celular?',
        answer:
          'No. Kelvo funciona en un solo celular. Si lo activas en otro, el anterior queda desactivado.',
      },
      {
        order: 3,
        question: '¿Qué hago si pierdo mi celular?',
        answer: 'Llámanos de inmediato para bloquear tus productos. Luego activa Kelvo en tu nuevo celular.',
      },
    ],
    steps: [
      { order: 1, step: 'Ten a la mano tu DNI.' },
      { order: 2, step: 'Toma una foto de ambos lados de tu DNI y un video selfie.' },
      { order: 3, step: 'Elige cómo autorizarás tus operaciones: tu huella, tu rostro o una clave.' },
    ],
    politics: [
      { version: 1, terms: 'Autorizo el tratamiento de mis datos biométricos para validar mi identidad.' },
    ],
    qrKelvo: [
      { version: 1, qrUrl: await toDataURL('http://localhost:4200/kelvo-qr-redirect', { margin: 4 }) },
    ],
    unrollAlert: {
      title: '¿Quieres desactivar Kelvo?',
      message: 'Ya no podrás autorizar tus operaciones desde este celular.',
      buttonPrimaryText: 'Desactivar',
      icon: 'i-alert-purple',
    },
    initiatives: [
      { featureKey: 'DarDeBajaKelvo', enabled: true, title: 'Desactivar Kelvo' },
      { featureKey: 'NewPinCode', enabled: true, title: 'Nueva clave Kelvo' },
      { featureKey: 'CambiarClave', enabled: true, title: 'Cambiar clave Kelvo' },
      { featureKey: 'validarPermisoNotificacion', enabled: true, title: 'Notificaciones' },
      { featureKey: 'KelvoDispositivoNuevo', enabled: true, title: 'Activar en este celular' },
      { featureKey: 'MejoraDispositivoNuevo', enabled: true, title: 'Celular nuevo' },
    ],
    invalidKelvoConfiguration: { maxIntents: 3 },
  },
  'config/acoustic': { isEnabledEI: true },
  'config/promotions': { maxDistance: 20, regionals: true },
  'config/regionUTC': { hourAppPwaFrontWeb: -5 },

  'pushTransactionalConfig/1': { typeId: 1, name: 'Transferencias y pagos', enabled: true },
  'pushTransactionalConfig/2': { typeId: 2, name: 'Consumos con tarjeta', enabled: true },
  'pushTransactionalConfig/3': { typeId: 3, name: 'Promociones', enabled: true },

  'alertMessages/TRANSFER_ERROR_GENERAL': {
    interface: ['title', 'message', 'primaryButtonText', 'secondaryButtonText', 'icon'],
    title: '¡Lo sentimos!',
    message: 'Tu operación no pudo ser completada en este momento. Intenta nuevamente más tarde.',
    primaryButtonText: 'Aceptar',
    secondaryButtonText: 'Ir al inicio',
    icon: 'i-alert-purple',
  },
};

function samePriority(priority: number): Data {
  return {
    priority,
    'priority-android': priority,
    'priority-android-sinNFC': priority,
    'priority-web': priority,
  };
}

function footerButton(priority: number, title: string, icon: string, navigateTo: string): Data {
  return {
    title,
    icon,
    navigateTo,
    navigateType: 'I',
    platform: ['ios', 'android', 'nfc'],
    ...samePriority(priority),
    'footer-version': { version: 660, visible: true },
  };
}

function infoLink(infoText: string, url: string): Data {
  return { isVisible: true, isGeneralVisible: true, infoText, goTo: 'URL', url };
}

function loanSwitch(amountField: string, minAmount: number, maxAmount: number): Data {
  return {
    overRideService: true,
    [amountField]: { minAmount, maxAmount },
    tinEnabled: true,
    enableWhiteListTin: false,
    otherBanksEnabled: true,
  };
}

function lifeInsurance(): Data {
  return {
    isEnabled: true,
    isChecked: false,
    text: 'Protege a tu familia: el seguro paga tu préstamo si llegas a faltar.',
    enableWhiteList: false,
  };
}
