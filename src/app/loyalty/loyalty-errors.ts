import { OtpConstants } from '@app/core/constants/otp-constants';

export const GONE_SESSION = '620';

/** What is wrong with an SMS code, by the bank's answer. */
export const codeRefusals: Partial<Record<string, string>> = {
  [GONE_SESSION]: 'No existe la sesión consultada',
  708: 'Solicitud erronea',
  710: 'El código ha expirado',
  711: 'Código incorrecto, debes solicitar uno nuevo',
};

/** With these the bank has not even begun to redeem. */
export const NOT_REDEEMED = [6, 629, 720, ...OtpConstants.OTP_REFUSALS];

/** Why an approved redemption was not done. For all other codes, the bank's own words do. */
export const redemptionRefusals: Partial<Record<string, string>> = {
  629: 'No se proceso la operación',
};
