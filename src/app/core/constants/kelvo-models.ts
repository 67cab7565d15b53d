/** Who speaks to the onboarding and authorization services, and from where. */
export interface CommonParamsRequest {
  appId: string;
  channel: string;
  /** Spelled so on the wire. */
  forwaredIp: string;
  userAgent: string;
}

export interface CommonUserDataRequest {
  enterpriseCode: string;
  userId: string;
  userType: string;
}

/** Body of the onboarding service's calls about a device. */
export interface OnboardingRequest {
  token: string;
  commonParamsRequest: CommonParamsRequest;
  commonUserDataRequest: CommonUserDataRequest;
  uuidDevice: string;
}

/** How the cloud store configures the authenticator. */
export interface KelvoSettings {
  faq: KelvoFaqItem[];
  steps: KelvoStepItem[];
  politic: { version: number; terms: string } | null;
  unrollAlert: { title: string; message: string; buttonPrimaryText: string; icon: string } | null;
  enrollQR: { version: number; qrUrl: string } | null;
  initiatives: KelvoInitiative[] | null;
  invalidKelvoConfiguration: { maxIntents: number } | null;
}

export interface KelvoFaqItem {
  order: number;
  question: string;
  answer: string;
}

export interface KelvoStepItem {
  order: number;
  step: string;
}

/** A remote switch. */
export interface KelvoInitiative {
  featureKey: string;
  enabled: boolean;
  title?: string;
}
