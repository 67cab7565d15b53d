import { ApplicationRef, DestroyRef, inject } from '@angular/core';
import type { Route, Routes } from '@angular/router';

/**
 * Fetches the code of the pages that the customer may open next, so that a tap waits for the bank alone. One page after
 * the other, and only while nobody waits for an answer.
 */
export async function fetchPages(routes: Routes): Promise<void> {
  const app = inject(ApplicationRef);
  const shell = inject(DestroyRef);
  const { connection } = navigator as { connection?: { saveData: boolean } };
  if (connection?.saveData) return;
  for (const { loadComponent } of routes.flatMap(withChildren)) {
    await app.whenStable();
    if (shell.destroyed) return;
    await loadComponent?.();
  }
}

function withChildren(route: Route): Route[] {
  return [route, ...(route.children ?? []).flatMap(withChildren)];
}
