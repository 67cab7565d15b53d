import type { ModalOptions } from '../modal-options';
import { callCentreLink, callCentreNumber } from './bank-contacts';

export const APP_UPDATE_REQUIRED_MODAL = {
  title: 'Actualiza tu app',
  message: 'Por razones de seguridad, debes actualizar tu app.',
  primaryButtonText: 'Actualizar App',
  icon: '',
  extraClass: 'title-bold',
} as const satisfies ModalOptions;

export const NEW_SESSION_MODAL = {
  title: '<b>Nuevo inicio de sesión</b>',
  message:
    'Por tu seguridad, cerraremos tu sesión anterior,<br>ya que estás iniciando una nueva en esta<br>ventana o dispositivo.',
  secondaryButtonText: 'Aceptar',
  icon: 'i-alert-purple',
  extraClass2: 'new-sesion',
  closeSesion: true,
  showCloseButton: false,
} as const satisfies ModalOptions;

export const MULTIPLE_SESSION_MODAL = {
  title: 'Tu sesión está activa',
  message: `Asegúrate cerrar sesión en todas las ventanas o dispositivos antes de volver a ingresar. Si crees que una persona no autorizada accedió a tu cuenta, comunícate al ViduveZiri ${callCentreLink} .`,
  primaryButtonText: 'Aceptar',
  icon: 'i-alert-purple',
  extraClass1: 'direction-button',
} as const satisfies ModalOptions;

export const SESSION_CLOSED_ELSEWHERE_MODAL = {
  title: '<b>Tu sesión se ha cerrado</b>',
  message:
    'Detectamos un inicio de sesión en otro dispositivo, hemos cerrado tu sesión para proteger tu cuenta.',
  primaryButtonText: 'Entendido',
  icon: 'i-alert-purple',
  messageSecondary: `Si no fuiste tú, comunícate con el Zelmar Fono al ${callCentreNumber}`,
  iconmessageSecondary: 'icon-alert-info-purple',
  showCloseButton: false,
  extraClass1: 'new-sesion-button',
} as const satisfies ModalOptions;

export const INACTIVITY_SIGN_OUT_MODAL = {
  title: 'Sesión finalizada',
  message: 'Por motivos de inactividad, hemos cerrado tu sesión. <br>Ingresa nuevamente para continuar.',
  primaryButtonText: 'Aceptar',
  icon: 'i-alert-purple',
} as const satisfies ModalOptions;

export const CHECK_YOUR_DATA_MODAL = {
  title: 'Revisa tus datos',
  message: 'Los datos ingresados no son válidos. Por favor, verifica tu información e intenta nuevamente',
  primaryButtonText: 'Aceptar',
  icon: 'i-alert-purple',
  extraClass: 'title-bold',
} as const satisfies ModalOptions;

export const LOGIN_SERVICE_ERROR_MODAL = {
  title: 'Error',
  message: 'En estos momentos no podemos atender tu solicitud, inténtalo nuevamente más tarde.',
  primaryButtonText: 'Volver',
  icon: 'i-alert-purple',
} as const satisfies ModalOptions;

export const SERVICES_UNAVAILABLE_MODAL = {
  title: 'Lo sentimos',
  message:
    'En estos momentos no se encuentra disponible los servicios. Por favor, vuelve a intentarlo mas tarde',
  primaryButtonText: 'Aceptar',
  icon: 'i-sad-face',
} as const satisfies ModalOptions;
