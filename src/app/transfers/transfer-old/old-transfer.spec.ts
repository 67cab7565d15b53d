import { answerTransferRefusal } from './old-transfer';

it.each([
  [736, 'refused'],
  [711, 'refused'],
  // The first of two calls may have used the session up.
  [3, 'in doubt'],
])('when its own call fails with code %s, a transfer is %s', (code, outcome) => {
  const error = { messages: [JSON.stringify({ Code: code, Message: 'No se pudo' })] };
  const settle = () => answerTransferRefusal({ status: 400, error });
  if (outcome === 'refused') expect(settle()).toMatchObject({ code, message: 'No se pudo' });
  else expect(settle).toThrow();
});
