import { readLink } from './read-link';

const { origin } = location;

it.each([
  ['https://www.elfarol.example/a?b=c', 'https://www.elfarol.example/a?b=c'],
  [' www.elfarol.example ', 'https://www.elfarol.example/'],
  ['whatsapp://send?phone=51940125873', 'whatsapp://send?phone=51940125873'],
  ['market://details?id=zelmar', 'market://details?id=zelmar'],
  ['home/credit', `${origin}/home/credit`],
  ['/home/credit', `${origin}/home/credit`],
  ['java\tscript:alert(1)', undefined],
  ['DATA:text/html,<script>', undefined],
  ['', undefined],
])('a button with "%s" opens %s', (text, address) => {
  expect(readLink(text)?.href).toBe(address);
});
