/** Who speaks to the onboarding and authorization services, and from where. */
interface CommonParamsRequest {
  appId: string;
  channel: string;
  /** Spelled so on the wire. */
  forwaredIp: string;
  userAgent: string;
}

interface CommonUserDataRequest {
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
