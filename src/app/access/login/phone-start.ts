/** What the login page needs at once on a phone, and never in a browser. */
export { BiometricService } from '@app/core/phone/biometric-service';
export { BiometricSignInService } from './biometric-sign-in-service';
export { FooterLoginComponent } from './footer-login-component';
export { ForcedUpdateService } from './forced-update-service';
