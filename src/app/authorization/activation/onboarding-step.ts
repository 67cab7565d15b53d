interface ContextEntry {
  nombreKey: string;
  valorKey?: string;
  enviromentsParams?: unknown;
}

/** What the onboarding widget answers to a step: which one comes next, and what it takes for it. */
export interface OnboardingStepEvent {
  /** One of `EnrollmentEvents`. */
  evento: string;
  contextData?: ContextEntry[] | null;
  stepsSize?: number;
  sequenceNumber?: number | string;
  stepId?: string;
  definitionWorkflow?: string;
  /** With an error: which one, and the server's text. */
  code?: string | null;
  mensaje?: string;
  message?: string;
}

export function findKey({ contextData }: OnboardingStepEvent, key: string): string | undefined {
  return contextData?.find(({ nombreKey }) => nombreKey === key)?.valorKey;
}
