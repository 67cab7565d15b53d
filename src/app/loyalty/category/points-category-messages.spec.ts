import { categoryMessages } from './points-category-messages';

it.each([
  ['zelmar', 0, ['plus 2,500', 'silver 5,000', 'gold 11,000']],
  ['zelmar', undefined, ['plus N/D', 'silver N/D', 'gold N/D']],
  ['plus', 4000, ['silver 1,000', 'gold 7,000']],
  ['plus', 5200, ['silver 0', 'gold 5,800']],
  ['silver', 11_000, ['gold 0']],
  ['gold', 12_000, ['gold undefined']],
])('a %s customer with %s points lacks %o', (category, points, missing) => {
  const messages = categoryMessages(category, points);
  expect(messages.map((message) => `${message.category} ${message.missing}`)).toEqual(missing);
});
