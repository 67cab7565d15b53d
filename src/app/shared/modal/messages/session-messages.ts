import type { ModalOptions } from '../modal-options';
import { callCentreLink } from './bank-contacts';

export const SESSION_EXPIRING_MODAL = {
  title: 'Tu sesión está a punto de expirar',
  message: (seconds: number) => `Se cerrará la sesión en ${seconds} segundos`,
  primaryButtonText: 'Quedarme',
  secondaryButtonText: 'Salir',
  icon: 'i-alert-purple',
} as const;

export const SIGN_OUT_CONFIRM_MODAL = {
  title: 'Estás a punto de cerrar sesión',
  message: '¿Estás seguro?',
  primaryButtonText: 'Sí',
  secondaryButtonText: 'No',
  icon: 'i-alert-purple',
} as const satisfies ModalOptions;

export const SESSION_EXPIRED_MODAL = {
  title: 'Lo sentimos',
  message: 'Su tiempo de sesión ha expirado. <br>Por favor vuelva a ingresar.',
  primaryButtonText: 'Aceptar',
  icon: 'i-alert-purple',
} as const satisfies ModalOptions;

export const ACTIVE_SESSION_MODAL = {
  title: 'Ya tienes una sesión activa',
  message: `Cierra sesión en los otros dispositivos antes de volver a ingresar. Si crees que alguien accedió a tu cuenta, comunícate <br>al ${callCentreLink}.`,
  primaryButtonText: 'Entendido',
  icon: 'i-alert-purple',
} as const satisfies ModalOptions;

export const PROCESS_EXPIRED_MODAL = {
  title: 'La sesión ha caducado',
  message: 'Vuelve a iniciar el proceso',
  primaryButtonText: 'Ir a Inicio',
  icon: 'icon-time-invalid',
} as const satisfies ModalOptions;

export const WEB_TIME_EXPIRED_MODAL = {
  title: '¡Ups!',
  message: 'Su tiempo en la plataforma web ha caducado.',
  primaryButtonText: 'Aceptar',
  icon: 'i-alert-purple',
} as const satisfies ModalOptions;

export const RATE_APP_MODAL = {
  title: '<br> Califica Riraz Zelmar App',
  message: (store: string) =>
    `Si la aplicación te ha sido útil, tómate un<br>momento para evaluarnos en ${store},<br>no te tomará más de un minuto.<br>¡Gracias por la ayuda!.`,
  primaryButtonText: 'Ir a evaluar',
  secondaryButtonText: 'No, gracias.',
  icon: 'i-icon-banco-zelmar',
  extraClass: 'title-bold',
} as const;
