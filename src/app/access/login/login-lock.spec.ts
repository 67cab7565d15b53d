import { ConfigDefaults } from '@app/core/cloud/config-defaults';
import { LoginLock } from './login-lock';

const everywhere = { active: true, platformDesktop: true, platformMobile: true };

describe('the sign-in, closed from outside', () => {
  let lock: LoginLock;

  function configure(changes: object): void {
    lock = new LoginLock();
    lock.configure({ ...ConfigDefaults.MAINTENANCE_MODAL, ...changes });
  }

  beforeEach(() => void vi.useFakeTimers());

  afterEach(() => {
    vi.useRealTimers();
    localStorage.clear();
  });

  it('rests for a while after one failure too many, also when the app starts again meanwhile', () => {
    configure(everywhere);
    const failures = Array.from({ length: 11 }, () => lock.countFailure());
    expect(failures.indexOf(true)).toBe(10);

    configure({ active: false });
    expect(lock.isClosed()).toBe(true);
    vi.advanceTimersByTime(10_001);
    expect(lock.isClosed()).toBe(false);
    expect(lock.countFailure()).toBe(false);
  });

  it('does not last for hours because the clock was set right', () => {
    configure({ ...everywhere, errorCountLimit: 0 });
    expect(lock.countFailure()).toBe(true);
    vi.setSystemTime(Date.now() - 5 * 3_600_000);
    expect(lock.isClosed()).toBe(false);
  });

  it('closes even where more failures are counted than a new limit allows', () => {
    configure(everywhere);
    for (let i = 0; i < 8; i++) lock.countFailure();
    configure({ ...everywhere, errorCountLimit: 5 });
    expect(lock.countFailure()).toBe(true);
  });

  it.each([
    [true, { mode: 'on-submit' }],
    [false, { mode: 'on-submit', platformDesktop: false, platformMobile: false }],
    [false, { mode: 'on-submit', active: false }],
    [false, { mode: 'on-dni-validation' }],
  ])('is closed: %s with %o', (expected, changes) => {
    configure({ ...everywhere, ...changes });
    expect(lock.isClosed()).toBe(expected);
  });
});
