import { TestBed } from '@angular/core/testing';
import { DeviceService } from '@app/core/data/device-service';
import { StorageService } from '@app/core/phone/storage-service';
import { StorageKeys } from '@app/core/session/session-keys';
import { hashPassword, LoginService } from './login-service';

describe('by which identifier the bank knows the device', () => {
  const knownAtBank = 17;

  async function start(saved: unknown, failure: object, created: unknown[]) {
    const getTokenizedKeyboard = async (identifier: unknown) => {
      if (identifier !== knownAtBank) throw failure;
      return 'keypad';
    };
    const createIdentifier = async () => created.shift();
    TestBed.configureTestingModule({
      providers: [{ provide: DeviceService, useValue: { getTokenizedKeyboard, createIdentifier } }],
    });
    await TestBed.inject(StorageService).set(StorageKeys.SAVED_IDENTIFIER, saved);
    return TestBed.inject(LoginService);
  }

  const readSaved = () => TestBed.inject(StorageService).get(StorageKeys.SAVED_IDENTIFIER);

  afterEach(() => localStorage.clear());

  it.each([
    [404, 'keypad', knownAtBank],
    [400, 'keypad', knownAtBank],
    [0, undefined, 5],
    [408, undefined, 5],
    [503, undefined, 5],
  ])('after the answer %i to the saved one', async (status, keypad, identifier) => {
    const service = await start(5, { status }, [knownAtBank, 18]);
    const both = [service.getTokenizedKeyboard(), service.getTokenizedKeyboard()];
    const answers = await Promise.all(both.map((one) => one.catch(() => undefined)));
    expect(answers).toEqual([keypad, keypad]);
    expect(await readSaved()).toBe(identifier);
  });

  it.each(['', ' ', false, null, undefined, {}])('%j is none, neither saved nor new', async (nothing) => {
    const service = await start(nothing, { status: 404 }, [nothing, knownAtBank]);
    expect(await service.generateDeviceId()).toBeNull();
    expect(await readSaved()).toEqual(nothing ?? null);
    expect(await service.generateDeviceId()).toBe(knownAtBank);
  });
});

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
