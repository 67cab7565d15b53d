/** Steps of the activation, as the onboarding widget names them. */
export const EnrollmentEvents = {
  DEVICE_STATUS: 'MobileGetDeviceStatus',
  NOT_ENROLLMENT: 'NOTENROLLMENT',
  ENROLLMENT_BY_CONTEXT: 'ENROLLMENTBYCONTEXT',
  INITENROLLMENT: 'MobileInitEnrollment',
  REGISTERPATH: 'MobileGetRegisterPath',
  OCR_DNI: 'MobileFinalAnalizeDNI',
  FACE_AUTH: 'FACE_AUTH',
  BIOMETRIA: 'MobileFinalMatchFace',
  KELVO: 'OTP',
  FINISH_ENROLLEMENT: 'SISTEMA',
  PROCESS_FINISHENROLLMENT: 'FINISHENROLLMENT',
  FINISH_ENROLLMENT_CANCEL: 'FINISH_ENROLLMENT_CANCEL',
  INVALID_REQUEST: 'InvalidRequest',
  UNHANDLED_ERROR: 'UnhandledError',
} as const;

/** The provider's codes for pictures on which nothing can be read. */
export const RepeatCodes = { DNI: 'FC05', SELFIE: 'FC06' } as const;

/** The SDK's code for a customer who has closed its camera. */
export const RESULT_CODE_USER_CANCELLED = 'RESULT_CODE_USER_CANCELLED';

export const FACE_BACKEND = 'ZOOM_9';

/** What the security SDK keeps under `KEY`: whether Kelvo is active on this phone. */
export const KelvoDeviceMarkers = {
  KEY: 'ENROLLMENT',
  ACTIVE: 'DEVICE_ACTIVE',
  INACTIVE: 'DEVICE_INACTIVE',
} as const;

/** The two kinds of identity card, by the code that the widget knows them by. */
export const DniKinds = {
  CPA: { label: 'DNI azul', icon: 'i-kelvo-dni-old' },
  CP: { label: 'DNI Electrónico', icon: 'i-kelvo-dni-new' },
} as const;

/** What the waiting screen says, by step. */
export const EnrollmentLoaderTexts = {
  default: {
    title: 'Por favor espera',
    message: 'Estamos procesando tus datos, esto podría tardar unos segundos.',
  },
  initEnrollment: {
    title: 'Estamos validando los datos entregados',
    message: 'No actualices ni cierres la pantalla.',
  },
  matchFace: {
    title: 'Faltan solo unos segundos',
    message: 'Estamos corroborando que tu video selfie coincida con el DNI.',
  },
  mobileFinishEnrollment: {
    title: '¡Ya casi! danos unos segundos más',
    message: 'Estamos guardando el método\nde seguridad elegido.',
  },
} as const;

export const EnrollmentErrorTexts = {
  title: '¡UPS!',
  default: 'Algo ha salido mal. Inténtelo más tarde.',
  dni: 'Tenemos problemas leyendo tu DNI. Por favor vuelve a intentarlo',
  selfie: 'Tenemos problemas con tu videoselfie. Por favor vuelve a intentarlo',
  request: 'No hemos podido realizar su solicitud, vuelva a intentar más tarde',
} as const;
