import { ElementRef, inject, type Signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { fromEvent, map, merge } from 'rxjs';
import { ObserverService } from './observer-service';

/**
 * For whatever a page has to ask for anew each time it is shown, and when money moves meanwhile: the number of the
 * time, from 1 on. For a page's constructor or fields.
 */
export function countVisits(): Signal<number | undefined> {
  const shown = fromEvent(inject(ElementRef).nativeElement, 'ionViewWillEnter');
  return toSignal(merge(shown, inject(ObserverService).raised).pipe(map((_, index) => index + 1)));
}
