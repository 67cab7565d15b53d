import { DestroyRef, inject } from '@angular/core';
import { IonModalToken, Platform } from '@ionic/angular';

/**
 * Runs `leave` for Escape and a phone's back button, which do what the modal's cross does. For a modal's constructor.
 * Left alone, the back button would turn the page behind the modal.
 */
export function onWayOut(leave: () => void): void {
  const sheet = inject(IonModalToken);
  const destroyRef = inject(DestroyRef);

  // Heard on the whole document: a button that vanishes under the customer's finger takes the focus with it.
  const onKey = (event: KeyboardEvent) => {
    if (event.key !== 'Escape' || !sheet.matches(':last-of-type')) return;
    event.stopPropagation();
    leave();
  };
  document.addEventListener('keydown', onKey, true);
  destroyRef.onDestroy(() => document.removeEventListener('keydown', onKey, true));

  const backButton = inject(Platform).backButton.subscribeWithPriority(101, leave);
  destroyRef.onDestroy(() => backButton.unsubscribe());
}
