import { answerRefusal } from './refusal';

const packed = { messages: ['{"Code":711,"Message":"Código incorrecto"}'] };

it.each([
  [400, { code: 711 }, 'refused'],
  [500, { code: '711', countNumber: 2 }, 'refused'],
  [500, packed, 'refused'],
  // The session may have gone because the first of two calls has used it up.
  [400, { code: 3 }, 'in doubt'],
  // In answers to some calls these mean that all is done.
  [400, { code: 0 }, 'in doubt'],
  [400, { code: 1 }, 'in doubt'],
  [504, { code: 711 }, 'in doubt'],
  [0, undefined, 'in doubt'],
])('a call that counts and fails with status %s and %j is %s', (status, error, outcome) => {
  const settle = () => answerRefusal<object>({ status, error }, [710, 711]);
  if (outcome === 'refused') expect(settle()).toMatchObject({ ...error, code: 711 });
  else expect(settle).toThrow();
});
