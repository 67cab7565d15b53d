import { inject } from '@angular/core';
import { type CanActivateFn, Router, type Routes } from '@angular/router';
import { RouteConstants } from '@app/core/constants/route-constants';
import { findCardRecord } from './card-details/card-record';

const cardGuard: CanActivateFn = () =>
  !!findCardRecord() || inject(Router).createUrlTree([RouteConstants.HOME]);

export const productRoutes: Routes = [
  ...['', '/:defaultTab'].map((tab) => ({
    path: RouteConstants.CREDIT_CARD_DETAILS + tab,
    title: 'Tarjeta Zelmar Mastercard',
    canActivate: [cardGuard],
    loadComponent: () =>
      import('./card-details/credit-card-details-page').then((m) => m.CreditCardDetailsPage),
  })),
];
