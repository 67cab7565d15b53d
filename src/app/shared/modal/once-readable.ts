import { inject, type Signal, signal } from '@angular/core';
import { IonModalToken } from '@ionic/angular';

/** From the moment in which the dialog stands still. */
const READING_MS = 1000;

/**
 * Whoever taps as a dialog comes has read nothing of it: on a slow phone, the tap was meant for the page. For a field of a
 * modal whose button moves money without another word.
 */
export function onceReadable(): Signal<boolean> {
  const isReadable = signal(false);
  const present = () => setTimeout(() => isReadable.set(true), READING_MS);
  inject(IonModalToken).addEventListener('ionModalDidPresent', present, { once: true });
  return isReadable.asReadonly();
}
