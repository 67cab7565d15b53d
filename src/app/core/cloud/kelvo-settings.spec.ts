import { readKelvoSettings } from './kelvo-settings';

it('takes the latest policy and puts questions in order', () => {
  const question = (order: number) => ({ order, question: `${order}`, answer: '' });
  const policy = (version: number) => ({ version, terms: `v${version}` });
  const settings = readKelvoSettings({
    faq: [question(10), question(2)],
    politics: [policy(1), policy(3), policy(2)],
  });
  expect(settings.faq.map(({ order }) => order)).toEqual([2, 10]);
  expect(settings.politic).toEqual(policy(3));
  expect(settings.enrollQR).toBeNull();
});
