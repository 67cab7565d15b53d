import type { Routes } from '@angular/router';

/**
 * The page's code is loaded on the first visit to the route.
 */
export const kitRoutes: Routes = [
  { path: 'kit', title: 'Kit', loadComponent: () => import('./kit-page').then((m) => m.KitPage) },
];
