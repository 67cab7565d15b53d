import { DestroyRef, inject } from '@angular/core';
import { IonModalToken } from '@ionic/angular';

/** Runs `leave` for Escape, which does what the modal's cross does. For a modal's constructor. */
export function onWayOut(leave: () => void): void {
  const sheet = inject(IonModalToken);
  // Heard on the whole document: a button that vanishes under the customer's finger takes the focus with it.
  const onKey = (event: KeyboardEvent) => {
    if (event.key !== 'Escape' || !sheet.matches(':last-of-type')) return;
    event.stopPropagation();
    leave();
  };
  document.addEventListener('keydown', onKey, true);
  inject(DestroyRef).onDestroy(() => document.removeEventListener('keydown', onKey, true));
}
