import { hashPassword } from './login-service';

it('a password travels as the codes of its digits, in their order', () => {
  const keys = [...'9081726354'].map((digit) => ({
    numericalValue: Number(digit),
    hashCode: `code ${digit}`,
  }));
  expect(hashPassword('274902', { id: 17, keys })).toEqual({
    keyboardId: '17',
    hashCodes: ['code 2', 'code 7', 'code 4', 'code 9', 'code 0', 'code 2'],
  });
  expect(() => hashPassword('274902', { id: 17, keys: keys.slice(1) })).toThrow();
});
