import { DestroyRef, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { NavigationEnd, Router } from '@angular/router';
import { IonModalToken } from '@ionic/angular';
import { filter } from 'rxjs';

/** Runs `leave` for Escape, which does what the modal's cross does. For a modal's constructor. */
export function onWayOut(leave: () => void): void {
  const sheet = inject(IonModalToken);
  // Heard on the whole document: a button that vanishes under the customer's finger takes the focus with it.
  const onKey = (event: KeyboardEvent) => {
    if (event.key !== 'Escape' || !sheet.matches(':last-of-type')) return;
    event.stopPropagation();
    // What lies over the modal goes first.
    const above = sheet.querySelector<HTMLDialogElement>('dialog[open]');
    if (above) above.close();
    else leave();
  };
  document.addEventListener('keydown', onKey, true);
  inject(DestroyRef).onDestroy(() => document.removeEventListener('keydown', onKey, true));
}

/** Runs `leave` once another page lies behind the modal, which belongs to the one before. For a modal's constructor. */
export function onPageChange(leave: () => void): void {
  inject(Router)
    .events.pipe(
      filter((event) => event instanceof NavigationEnd),
      takeUntilDestroyed(),
    )
    .subscribe(leave);
}
