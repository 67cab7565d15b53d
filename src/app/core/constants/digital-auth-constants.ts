/** What the authorization widget and Kelvo, the app's authenticator, are told and answer. */
export const DigitalAuthConstants = {
  DEFAULT_WIDGET_CONFIG_DATA: identity('HOMEBANKING'),
  IDNOW_SERVICES_DATA: identity('HBANK'),

  /** The factor that the customer approves with. The security SDK keeps its key under `factor`, the PIN under `pin`. */
  KelvoFactorKeys: {
    factor: 'valorFACTOR',
    face: 'valorFACE',
    finger: 'valorFINGER',
    biometric: 'valorBIOMETRIC',
    pin: 'valorPIN',
  },
  KelvoFactorTitles: {
    face: 'Face ID',
    finger: 'Huella digital',
    biometric: 'Huella digital',
    pin: 'Clave Kelvo',
  },
  /** Result codes of the phone's biometric dialog. */
  BiometricResultCodes: {
    SUCESSFUL: '0',
    NOT_RECOGNISED: '-102',
    DISMISSED: '-108',
    LOCKED_OUT: '-111',
    LOCKED_OUT_PERMANENT: '-112',
    /** No finger or face is set up that the phone can tell from a picture. */
    UNUSABLE: 'unusable',
    /** The phone has not looked: its sensor is busy, or the app may not ask for it. */
    NOT_NOW: 'notNow',
  },
  /** What becomes of an approval, by the biometric dialog's result code. Any other code rejects the transaction. */
  KelvoFactorStates: { '0': 'pendingServiceAuthorization', '-108': 'pending' },
  /** How an approval ended. */
  KelvoAuthResults: {
    aprobado: 'aprobado',
    maxIntento: 'maxIntento',
    rechazado: 'rechazado',
    tiempo: 'tiempo-vencido',
  },
  KELVO_PIN_LENGTH: 6,

  /** Keys of the remote switches. */
  KelvoInitiativeKeys: {
    DAR_DE_BAJA_KELVO: 'DarDeBajaKelvo',
    NEW_CREATION_PINCODE: 'NewPinCode',
    CAMBIAR_CLAVE: 'CambiarClave',
    VALIDAR_PERMISO_NOTIFICACION: 'validarPermisoNotificacion',
    DISPOSITIVO_NUEVO: 'KelvoDispositivoNuevo',
    NEW_DEVICE_IMPROVEMENT: 'MejoraDispositivoNuevo',
  },

  /** Device-store key: document number of the customer whose Kelvo is active on this phone. */
  KELVO_ACTIVATION_KEY: 'userKelvoActivation',
  /** Device-store key: type of the last transaction that the authorization widget was started for. */
  TRANSACTION_TYPE_KEY: 'transactionType',
} as const;

function identity<Channel extends string>(channel: Channel) {
  return { appId: 'ZELMAR', userType: 'CPA', country: 'ZORA', channel, enterpriseCode: '' } as const;
}
