import { toBase64, utf8 } from '@app/core/utils/bytes';
import { signToken, toBase64Url } from '../widget/json-web-token';
import { EnrollmentEvents } from './enrollment-constants';

/** The two kinds of identity card: the blue one and the electronic one. */
export type DniKind = 'CPA' | 'CP';

/** What the onboarding provider is told with every step. */
export interface EnrollmentState {
  /** The customer's document number. */
  rut: string;
  /** Proves the customer's sign-in. */
  tokenIntrospect: string;
  /** The onboarding provider's own token. */
  token: string;
  ip: string;
  os: string;
  uuidDevice: string;
  deviceFingerprint: string;
  documentType?: DniKind;
  enrollmentType?: string;
  appId?: string;
  stepId?: string;
  definitionWorkflow?: string;
  sequenceNumber?: number | string;
  /** From the customer's video selfie. */
  face?: { sessionId?: string; faceMap?: string };
}

const COUNTRY = 'ZELMAR PE';

/** Tells the onboarding widget what the phone has done for a step. `payload` is a text, or a record for the photos. */
export function createStepToken(
  state: EnrollmentState,
  step: string,
  payload: string | object,
  deviceType: string,
  secret: string,
): Promise<string> {
  const { sessionId, faceMap } = state.face ?? {};
  const isFaceKnown = !!sessionId && !!faceMap;
  const fingerprints: Record<string, string> = {
    [EnrollmentEvents.ENROLLMENT_BY_CONTEXT]: state.deviceFingerprint,
    [EnrollmentEvents.KELVO]: '',
  };
  const claims = {
    token: state.token,
    rut: state.rut,
    ip: state.ip,
    userType: state.documentType ?? 'CPA',
    deviceType,
    event: step,
    enrollmentType: state.enrollmentType,
    localizacion: 'localizacion',
    userAgent: navigator.userAgent.toLowerCase(),
    os: state.os,
    uuidDevice: state.uuidDevice,
    payload,
    additionalsParams: [
      { key: 'sessionId', value: isFaceKnown ? sessionId : undefined },
      { key: 'facemap', value: isFaceKnown ? faceMap : undefined },
    ],
    appId: state.appId || COUNTRY,
    stepId: state.stepId,
    channel: 'HBANK',
    definitionWorkflow: state.definitionWorkflow,
    sequenceNumber: state.sequenceNumber,
    version: 'version2',
    tokenIntrospect: state.tokenIntrospect,
    deviceFingerprint: fingerprints[step],
  };
  // The provider expects the signature encoded twice.
  return signToken(claims, secret, (signature) => toBase64Url(utf8(toBase64(signature))));
}
