import type { Routes } from '@angular/router';

export const kitRoutes: Routes = [
  { path: 'kit', loadComponent: () => import('./kit-page').then((m) => m.KitPage) },
];
