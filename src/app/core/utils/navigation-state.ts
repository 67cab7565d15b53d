import { inject } from '@angular/core';
import { Router } from '@angular/router';

/** The record that the page before hands over. A page can only read it while it is being created. */
export function navigationState<Record>(): Record | undefined {
  return inject(Router).currentNavigation()?.extras.state as Record | undefined;
}
