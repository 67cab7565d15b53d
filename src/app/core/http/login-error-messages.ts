export interface LoginError {
  error: string;
  message: string;
}

/** Result codes of the sign-in call, with the text that the login page shows for each. */
export const LoginErrorMessages: readonly LoginError[] = [
  { error: '15', message: 'Tu cuenta ha sido bloqueada' },
  { error: '6', message: 'Usuario y contraseña no coinciden.<br>Inténtalo nuevamente' },
  { error: '3', message: 'No te encuentras afiliado a Riraz Zelmar' },
  { error: '16', message: 'Usuario bloqueado por el administrador' },
  {
    error: '17',
    message: 'Ocurrió un error inesperado. Estamos trabajando en solucionarlo a la brevedad.',
  },
];

const ANOTHER_SESSION = '20';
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
  if (body.error === ANOTHER_SESSION)
    return { error: ANOTHER_SESSION, message: body.error_description ?? '' };
  return (
    LoginErrorMessages.find((row) => row.error === body.error) ?? {
      error: UNKNOWN,
      message: 'Error no mapeado',
    }
  );
}
