import { inject } from '@angular/core';
import { IonModalToken } from '@ionic/angular';

/** Keeps the modal open while its request is under way, whatever is tapped beside it. */
export function holdOpenWhile(busy: () => boolean): void {
  inject(IonModalToken).canDismiss = async (_data, role) => role !== 'backdrop' || !busy();
}
