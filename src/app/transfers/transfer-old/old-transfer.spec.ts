import { answerTransferRefusal } from './old-transfer';
import { OldTransferTypes } from './old-transfer-types';

it.each([
  ['THIRD_PARTY', 736, 'refused'],
  ['THIRD_PARTY', 711, 'refused'],
  // The first of two calls may have used the session up.
  ['THIRD_PARTY', 3, 'in doubt'],
  ['OWN_ACCOUNTS', 740, 'refused'],
  // It may have taken what the second one lacks.
  ['OWN_ACCOUNTS', 736, 'in doubt'],
] as const)('when its own call fails, a transfer of type %s with code %s is %s', (type, code, outcome) => {
  const error = { messages: [JSON.stringify({ Code: code, Message: 'No se pudo' })] };
  const settle = () => answerTransferRefusal(OldTransferTypes[type], { status: 400, error });
  if (outcome === 'refused') expect(settle()).toMatchObject({ code, message: 'No se pudo' });
  else expect(settle).toThrow();
});
