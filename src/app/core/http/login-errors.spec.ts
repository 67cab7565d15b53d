import { loginErrorFor } from './login-errors';

describe('what the login page says of a failed sign-in', () => {
  it.each([
    [400, { error: '6' }, '6', 'Usuario y contraseña no coinciden.<br>Inténtalo nuevamente'],
    [400, { error: '20', error_description: '{"refreshToken":"r"}' }, '20', '{"refreshToken":"r"}'],
    [400, { error: '99' }, '100', 'Error no mapeado'],
    [400, null, '100', 'Aún no eres parte de Riraz Zelmar'],
    [408, null, '408', 'El tiempo de respuesta ha caducado'],
  ])('%s with %o', (status, body, error, message) => {
    expect(loginErrorFor(status, body)).toEqual({ error, message });
  });

  it('leaves a status without a text of its own to the page', () => {
    expect(loginErrorFor(502)).toBeUndefined();
  });
});
