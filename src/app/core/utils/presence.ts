import { DestroyRef, inject } from '@angular/core';
import { Router } from '@angular/router';

/**
 * For the constructor of a part of a page: tells later whether the customer still sees it. A page that they leave by the menu
 * is kept, and its parts are not destroyed.
 */
export function watchPresence(): () => boolean {
  const router = inject(Router);
  const destroyRef = inject(DestroyRef);
  const { url } = router;
  return () => !destroyRef.destroyed && router.url === url;
}
