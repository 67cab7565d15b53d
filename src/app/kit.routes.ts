import type { Routes } from '@angular/router';

/** The sandbox build puts its page of screen pieces here. */
export const kitRoutes: Routes = [];
