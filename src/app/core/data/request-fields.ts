/** The page that a request comes from. Its campaign fields are part of the form, and empty in this app. */
export function describePage() {
  return { reference: location.href, utmSource: '', utmMedium: '', utmCampaing: '', utmContent: '' };
}

/** What a customer has declared and accepted before an account is opened. */
export const ACCOUNT_DECLARATIONS = {
  holdImportantPublicOfficeNacInt: true,
  indicatorAcceptanceSendingDocumentsEmail: true,
  indicatorPrivacyPolicy: true,
  taxResidenceOnlyZora: true,
  indicatorTermsConditions: true,
};
