import { countAttemptsLeft } from './validation-service';

it.each([
  [{ countNumber: 1, maxNumberAttemps: 3 }, 2],
  [{ countNumber: 4, maxNumberAttemps: 3 }, -1],
  [{ countNumber: 4, maxNumberAttemps: null }, Infinity],
  [{ countNumber: 4 }, Infinity],
  [{ countNumber: null, maxNumberAttemps: 3 }, 3],
])('of %j, %s attempts are left', (attempts, left) => expect(countAttemptsLeft(attempts)).toBe(left));
