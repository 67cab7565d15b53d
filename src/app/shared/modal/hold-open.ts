import { inject } from '@angular/core';
import { IonModalToken } from '@ionic/angular';
import { onSessionEnd } from '@app/core/session/session-end';

/**
 * Keeps the modal open while its request is under way, whatever is tapped beside it, and closes it with the
 * customer's session.
 */
export function holdOpenWhile(busy: () => boolean): void {
  const sheet = inject(IonModalToken);
  sheet.canDismiss = async (_data, role) => role !== 'backdrop' || !busy();
  onSessionEnd(() => void sheet.dismiss());
}
