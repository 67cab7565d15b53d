import { changeTimezone, formatDate, getGoogleEventLink, isCurrent } from './dates';
import { addDistanceUnit, getDistanceFromLatLonInKm } from './distances';
import { capitalizeWords } from './texts';
import { getUserPermission } from './user-permissions';

test('a calendar link names the day itself and the next', () => {
  const link = getGoogleEventLink({ title: 'Último día', description: 'a&b', start: '31/12/2025' });
  const query = new URL(link).searchParams;
  expect([query.get('text'), query.get('details'), query.get('dates')]).toEqual([
    'Último día',
    'a&b',
    '20251231/20260101',
  ]);
});

test.each([
  ['dd/MM/yyyy', '05/01/2026'],
  ['dd/MM/yyyy, hh:mm', '05/01/2026, 12:07'],
  ['yyyyMMddHHmmss', '20260105000709'],
])('a moment written as %s, as it was in Lima', (pattern, text) =>
  expect(formatDate(new Date('2026-01-05T00:07:09-05:00'), pattern)).toBe(text),
);

test.each([
  ['2025-12-31T23:59-05:00', true],
  ['2026-01-01T00:00-05:00', false],
])('at %s, a waiver until 31/12/2025 holds: %s', (now, holds) => {
  vi.useFakeTimers({ now: Date.parse(now) });
  const isPromised = isCurrent({ until: '31/12/2025' });
  vi.useRealTimers();
  expect(isPromised).toBe(holds);
});

test('clocks of another time zone can be read as local time, and back', () => {
  const moment = new Date('2025-07-01T03:30:00.250Z');
  const inTokyo = changeTimezone(moment, 'Asia/Tokyo', true);
  expect([inTokyo.getDate(), inTokyo.getHours(), inTokyo.getMinutes()]).toEqual([1, 12, 30]);
  expect(changeTimezone(inTokyo, 'Asia/Tokyo')).toEqual(moment);
});

test.each([
  [0.2, '200 mts'],
  [0.0004, '1 mts'],
  [1, '1 km'],
  [2.25, '2.3 km'],
  [12.04, '12 km'],
])('%d km is written "%s"', (km, text) => expect(addDistanceUnit(km)).toBe(text));

test('distances follow the globe', () => {
  const lima = { latitude: -12.0464, longitude: -77.0428 };
  const cusco = { latitude: -13.532, longitude: -71.9675 };
  expect(getDistanceFromLatLonInKm(lima, cusco)).toBeCloseTo(575, -1);
});

test('names keep their blanks and accents', () =>
  expect(capitalizeWords('ÁNGEL  DE LA PEÑA')).toBe('Ángel  De La Peña'));

test.each([
  // feature, the customer's exceptions, open
  ['released', null, true],
  ['released', 'WTM08', true],
  ['released', 'released,WTM08', false],
  ['in test', null, false],
  ['in test', 'WTM08', false],
  ['in test', 'WTM08,in test', true],
  ['unlisted', null, false],
  ['unlisted', '', true],
])('a feature %s, for a customer with the exceptions %s, is open: %s', (feature, exceptions, open) => {
  const functionalities = [
    { shortName: 'released', testState: false },
    { shortName: 'in test', testState: true },
  ];
  expect(getUserPermission(functionalities, exceptions, feature)).toBe(open);
});
