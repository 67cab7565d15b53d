import { spokenName } from './spoken-name';

it.each([
  ['a title and its message', 'Ocurrió un error', 'Revisa tu saldo.', 'Ocurrió un error. Revisa tu saldo.'],
  ['an exclamation', '¡Lo sentimos!', 'Vuelve mañana.', '¡Lo sentimos! Vuelve mañana.'],
  [
    'markup',
    '<b>Lo sentimos</b>',
    'Llama<br>al <b>(01) 555</b>.&nbsp;Gracias',
    'Lo sentimos. Llama al (01) 555. Gracias',
  ],
  ['a text with signs of markup', 'Error', 'Tiene 3 &lt; 4 &amp; más', 'Error. Tiene 3 < 4 & más'],
  ['no title', '<br> ', 'Perderás el progreso', 'Perderás el progreso'],
  ['no message', 'Espera', undefined, 'Espera'],
  ['terms and conditions', 'Términos', '<p>Cláusula</p>'.repeat(99), 'Términos'],
])('of %s, a screen reader says what there is to hear', (_what, title, message, name) => {
  expect(spokenName(title, message)).toBe(name);
});
