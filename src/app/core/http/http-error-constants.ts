/** What pages compare a failed request with, and what they say of it. */
export const HttpErrorConstants = {
  /** Business code of success. */
  SUCCESS_CODE: 0,
  FORBIDDEN_STATUS: 403,
  /** Enrollment: the document has no active products, or its owner is enrolled already. */
  NO_PRODUCTS_CODE: 709,
  ALREADY_ENROLLED_CODE: 719,

  ERROR_TITLE: 'Error',
  SERVICE_ERROR_TEXT: 'En estos momentos no podemos atender tu solicitud, inténtalo nuevamente más tarde.',
  UNEXPECTED_ERROR_TEXT: 'Ocurrió un error inesperado, inténtalo nuevamente mas tarde.',
  TERMS_UNAVAILABLE_TEXT:
    'Los términos y condiciones no se encuentran disponibles, inténtalo nuevamente más tarde',
  DOCUMENT_UNAVAILABLE_TEXT: 'No se ha podido obtener el documento',
} as const;
