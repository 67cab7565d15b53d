/** Steps of the activation, as the onboarding widget names them. */
export const EnrollmentEvents = {
  INIT_ENROLLEMNT_RESPONSE: 'MobileProcessInitEnrollmentResponse',
  DEVICE_STATUS: 'MobileGetDeviceStatus',
  NOT_ENROLLMENT: 'NOTENROLLMENT',
  INITENROLLMENT: 'MobileInitEnrollment',
  PREPARE_INITENROLLMENT: 'PREPARE_INITENROLLMENT',
  REGISTERPATH: 'MobileGetRegisterPath',
  ENROLLMENT_BY_CONTEXT: 'ENROLLMENTBYCONTEXT',
  OCR_DNI: 'MobileFinalAnalizeDNI',
  PREPARE_OCR_DNI: 'PREPARE_OCR',
  FACE_AUTH: 'FACE_AUTH',
  PREPARE_BIOMETRIA: 'PREPARE_BIOMETRIA',
  BIOMETRIA: 'MobileFinalMatchFace',
  FINISH_ENROLLEMENT: 'SISTEMA',
  FINISH: 'FINISH',
  FINISHENROLLMENTCOMPLETED: 'FINISHENROLLMENT_COMPLETE',
  KELVO: 'OTP',
  PREPARE_KELVO: 'PREPARE_OTP',
  PROCESS_FINISHENROLLMENT: 'FINISHENROLLMENT',
  FINISH_ENROLLMENT_CANCEL: 'FINISH_ENROLLMENT_CANCEL',
  CAMERA_ERROR: 'CameraError',
  INVALID_REQUEST: 'InvalidRequest',
  UNHANDLED_ERROR: 'UnhandledError',
  InitAuthorization: 'InicioAutenticacion',
} as const;

/** Keys and codes in the widget's answers. */
export const EnrollmentResultKeys = {
  STATUS: 'status',
  VALUE_STATUS: 'RULE_RESULT',
  ENROLLMENT_TYPE: 'enrollmentType',
  FLOW_CODE: 'flowCode',
  APP_ID: 'appId',
  VALUE_KEY: '00',
  CODE: 'code',
  CODE_REPEAT_DNI: 'FC05',
  CODE_REPEAT_SELFIE: 'FC06',
  RESULT_CODE_USER_CANCELLED: 'RESULT_CODE_USER_CANCELLED',
  DNI: 'DNI',
  SELFIE: 'SELFIE',
} as const;

export const FACE_BACKEND = 'ZOOM_9';

/** What the security SDK keeps under `KEY`: whether Kelvo is active on this phone. */
export const KelvoDeviceMarkers = {
  KEY: 'ENROLLMENT',
  ACTIVE: 'DEVICE_ACTIVE',
  INACTIVE: 'DEVICE_INACTIVE',
} as const;

/** The two kinds of identity card, by the code that the widget knows them by. */
export const DniKinds = {
  CPA: {
    label: 'DNI azul',
    image: 'assets/img/kelvo-dni-old.svg',
    icon: 'i-kelvo-dni-old',
    instructions: 'assets/img/kelvo_dni_blue_instructions.gif',
    flow: 'POCPRCD_2',
  },
  CP: {
    label: 'DNI Electrónico',
    image: 'assets/img/kelvo-dni-new.svg',
    icon: 'i-kelvo-dni-new',
    instructions: 'assets/img/kelvo_dni_white_instructions.gif',
    flow: 'POCPRCD',
  },
} as const;

/** The factors to choose from; `kinds` are the phone's abilities that make one available. */
export const KelvoFactorOptions = [
  { title: 'Face ID', icon: 'assets/icons/i-kelvo-faceid-factor.svg', kinds: ['face'] },
  {
    title: 'Huella digital',
    icon: 'assets/icons/i-kelvo-fingerprint-factor.svg',
    kinds: ['finger', 'biometric'],
  },
  { title: 'Clave Kelvo', icon: 'assets/icons/i-kelvo-pin-factor.svg', kinds: ['pin'] },
] as const;

/** The phone could read a finger or a face, but its owner has registered none. */
export const BIOMETRIC_NOT_ENROLLED = 'BIOMETRIC_NOT_ENROLLED';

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
  analizeDNI: {
    title: 'Estamos ingresando tu DNI',
    message: 'Esto podría tardar unos segundos,\nno actualices ni cierres la pantalla.',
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
