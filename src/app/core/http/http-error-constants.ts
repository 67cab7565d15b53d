/** What pages compare a failed request with, and what they say of it. */
export const HttpErrorConstants = {
  /** Enrollment: who the document belongs to has a password. */
  ALREADY_ENROLLED_CODE: 719,

  ERROR_TITLE: 'Error',
  SERVICE_ERROR_TEXT: 'En estos momentos no podemos atender tu solicitud, inténtalo nuevamente más tarde.',
  UNEXPECTED_ERROR_TEXT: 'Ocurrió un error inesperado, inténtalo nuevamente mas tarde.',
  DOCUMENT_UNAVAILABLE_TEXT: 'No se ha podido obtener el documento',
} as const;
