import { createHmac, randomUUID } from 'node:crypto';

/** What the app tells with each step of an activation. */
interface Claims {
  /** The step. */
  event: string;
  /** Issued by the bank for the customer. */
  token: string;
  /** The customer's document number. */
  rut: string;
  uuidDevice: string;
}

interface Step {
  evento: string;
  stepsSize?: number;
  sequenceNumber?: number;
  context?: Record<string, string>;
}

/** The app signs its steps with it. */
const SECRET = 'sandbox';

/** What comes after each step. The phone is enrolled when the last one has been answered. */
const nextSteps: Record<string, Step | undefined> = {
  MobileGetDeviceStatus: { evento: 'ENROLLMENTBYCONTEXT', context: { appId: 'ZELMAR' } },
  ENROLLMENTBYCONTEXT: {
    evento: 'MobileInitEnrollment',
    stepsSize: 5,
    sequenceNumber: 1,
    context: { flowCode: 'ZELMARPIN2' },
  },
  MobileInitEnrollment: {
    evento: 'MobileGetRegisterPath',
    context: { code: '00', description: 'OK', serverEnrollmentKey: 'sandbox' },
  },
  MobileGetRegisterPath: { evento: 'MobileFinalAnalizeDNI', stepsSize: 5, sequenceNumber: 2 },
  MobileFinalAnalizeDNI: { evento: 'MobileFinalMatchFace', sequenceNumber: 3 },
  // The provider counts otherwise here, and the app goes on as before.
  MobileFinalMatchFace: { evento: 'OTP', stepsSize: 3, sequenceNumber: 4 },
  OTP: { evento: 'SISTEMA', sequenceNumber: 5 },
  SISTEMA: {
    evento: 'FINISHENROLLMENT',
    context: { code: '00', description: 'OK', finalScoring: '100', seed: 'sandbox' },
  },
};

export const LAST_STEP = 'SISTEMA';

/** Nothing when somebody else has signed the token: its signature is encoded twice. */
export function readStep(token: string): Claims | undefined {
  const [header, claims, signature] = token.split('.');
  const digest = createHmac('sha256', SECRET).update(`${header}.${claims}`).digest('base64');
  if (signature !== Buffer.from(digest).toString('base64url')) return undefined;
  return JSON.parse(Buffer.from(claims, 'base64url').toString());
}

export function answerStep(event: string): object {
  const { context = {}, ...next } = nextSteps[event] ?? { evento: 'UnhandledError' };
  const contextData = Object.entries(context).map(([nombreKey, valorKey]) => ({ nombreKey, valorKey }));
  return { ...next, stepId: randomUUID(), definitionWorkflow: 'sandbox', contextData };
}
