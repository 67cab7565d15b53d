export interface LoginError {
  error: string;
  message: string;
}

/** What the bank may answer to a sign-in that it has judged. */
export const LoginResultCode = {
  NOT_A_CUSTOMER: '3',
  WRONG_PASSWORD: '6',
  /** After too many wrong passwords. */
  PASSWORD_BLOCKED: '15',
  /** By the bank itself. */
  ACCESS_BLOCKED: '16',
  NOT_NOW: '17',
  /** The message then holds what ends that session. */
  ANOTHER_SESSION: '20',
} as const;

/** False when the attempt failed before the bank had looked at it. */
export function isJudged(failure?: Partial<LoginError> | null): boolean {
  return Object.values<string | undefined>(LoginResultCode).includes(failure?.error);
}

/** What the login page says when the bank refuses a sign-in. */
export const LoginErrorMessages: readonly LoginError[] = [
  { error: LoginResultCode.PASSWORD_BLOCKED, message: 'Tu cuenta ha sido bloqueada' },
  {
    error: LoginResultCode.WRONG_PASSWORD,
    message: 'Usuario y contraseña no coinciden.<br>Inténtalo nuevamente',
  },
  { error: LoginResultCode.NOT_A_CUSTOMER, message: 'No te encuentras afiliado a Riraz Zelmar' },
  { error: LoginResultCode.ACCESS_BLOCKED, message: 'Usuario bloqueado por el administrador' },
  {
    error: LoginResultCode.NOT_NOW,
    message: 'Ocurrió un error inesperado. Estamos trabajando en solucionarlo a la brevedad.',
  },
];

const UNKNOWN = '100';

const statusMessages: Record<number, string> = {
  401: 'Es necesario autenticar para obtener la respuesta solicitada',
  403: 'El cliente no posee los permisos necesarios para cierto contenido',
  404: 'El servidor no pudo encontrar el contenido solicitado',
  408: 'El tiempo de respuesta ha caducado',
  500: 'Error interno del servidor',
  504: 'Exceso de tiempo en Gateway',
};

export function loginErrorFor(
  status: number,
  body?: { error?: string; error_description?: string } | null,
): LoginError | undefined {
  if (status !== 400) {
    const message = statusMessages[status];
    return message ? { error: String(status), message } : undefined;
  }
  if (!body?.error) return { error: UNKNOWN, message: 'Aún no eres parte de Riraz Zelmar' };
  if (body.error === LoginResultCode.ANOTHER_SESSION)
    return { error: LoginResultCode.ANOTHER_SESSION, message: body.error_description ?? '' };
  return (
    LoginErrorMessages.find((row) => row.error === body.error) ?? {
      error: UNKNOWN,
      message: 'Error no mapeado',
    }
  );
}
