import { MaskEmailPipe } from './mask-email-pipe';

it.each([
  ['abcdefg@correo.example', 'abcd***@correo.example'],
  ['abcde@correo.example', 'abcd*@correo.example'],
  ['abcd@correo.example', 'a***@correo.example'],
  ['x@correo.example', 'x@correo.example'],
  ['nobody', ''],
  [null, ''],
])('of the address %s shows %s', (email, shown) => expect(new MaskEmailPipe().transform(email)).toBe(shown));
