/** The style sheet hides the reCAPTCHA badge unless the page asks for it. */
export function showRecaptchaBadge(): void {
  document.body.classList.add('recaptcha');
}

export function hideRecaptchaBadge(): void {
  document.body.classList.remove('recaptcha');
}
