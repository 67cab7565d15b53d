import { inject } from '@angular/core';
import { Router } from '@angular/router';

/** The record that the page before hands over. A page can only read it while it is being created. */
export function navigationState<Record>(): Record | undefined {
  const state = inject(Router).currentNavigation()?.extras.state;
  if (!state) return undefined;
  const { visit: _, ...record } = state;
  return record as Record;
}

/** False when the page's record is an old one, which a reload or the browser's history has brought back. */
export function isNavigationStateNew(): boolean {
  const navigation = inject(Router).currentNavigation();
  return navigation?.trigger === 'imperative' && !!navigation.previousNavigation;
}
