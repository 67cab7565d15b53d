import type { ContactDetail } from '@app/core/data/contact-data-service';
import type { Person } from '@app/core/session/person';

/** The ways to prove who one is, by what it takes. */
export type IdentityCheck = 'face' | 'sms' | 'card';

/** Somebody on the way to a password. Whatever they prove counts for this record alone. */
export interface Applicant extends Person {
  /** Whoever has one forgot it. Others get their first one. */
  hasPassword: boolean;
  contact: ContactDetail;
  /** What the bank offers the applicant, as far as this device can do it. */
  checks: IdentityCheck[];
}

/** What a passed check is called when the bank takes the password. */
export const Proofs = { face: 'BIOMETRIA', sms: 'SMS', card: 'PIN+PAN' } as const satisfies Record<
  IdentityCheck,
  string
>;

export function titleOf({ hasPassword }: Applicant): string {
  return hasPassword ? 'Recuperar contraseña' : 'Crear contraseña';
}
