import { DestroyRef, inject } from '@angular/core';
import { ActivatedRoute } from '@angular/router';

/** Pages that are kept, but no longer shown, each by the route object that is its own. */
const leftPages = new WeakSet<ActivatedRoute>();

export function notePresence(page: ActivatedRoute, isShown: boolean): void {
  if (isShown) leftPages.delete(page);
  else leftPages.add(page);
}

/**
 * For the constructor of a page, or of a part of one: tells later whether the customer still sees it. A page that they
 * leave is kept, and may have a successor at the same address.
 */
export function watchPresence(): () => boolean {
  const destroyRef = inject(DestroyRef);
  const page = inject(ActivatedRoute);
  return () => !destroyRef.destroyed && !leftPages.has(page);
}
