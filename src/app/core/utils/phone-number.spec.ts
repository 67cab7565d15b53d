import { cleanPhoneNumber } from './phone-number';

it.each([
  ['+51 940 125 873', '940125873'],
  ['01 940125873', '940125873'],
  ['51 940 125 873', '940125873'],
  ['0051940125873', '940125873'],
  [' +51 940-125-873', '940125873'],
  // As some phones keep it, between marks for the direction of writing.
  ['\u202a+51\u00a0940\u00a0125\u00a0873\u202c', '940125873'],
  ['951 000 111', '951000111'],
])('looks for %j as %s', (phoneNumber, cleaned) => {
  expect(cleanPhoneNumber(phoneNumber)).toBe(cleaned);
});
