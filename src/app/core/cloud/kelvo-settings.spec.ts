/*
 * Checks how the authenticator's document becomes settings when its lists are unsorted, null or
 * absent.
 */
import { readKelvoSettings } from './kelvo-settings';

it('takes the latest policy, puts questions in order, and can do without the rest', () => {
  // 10 and 2 tell numeric order from text order, which would put "10" first.
  const question = (order: number) => ({ order, question: `${order}`, answer: '' });
  const policy = (version: number) => ({ version, terms: `v${version}` });
  const settings = readKelvoSettings({
    faq: [question(10), question(2)],
    politics: [policy(1), policy(3), policy(2)],
    qrKelvo: null,
    steps: null,
  });
  expect(settings.faq?.map(({ order }) => order)).toEqual([2, 10]);
  expect(settings.politic).toEqual(policy(3));
  expect(settings).toMatchObject({ enrollQR: null, steps: [], initiatives: null });
});
