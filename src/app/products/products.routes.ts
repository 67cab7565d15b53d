import { inject } from '@angular/core';
import { type CanActivateFn, Router, type Routes } from '@angular/router';
import { needs } from '@app/core/auth/record-guards';
import { RouteConstants } from '@app/core/constants/route-constants';
import type { PassiveAccount } from '@app/core/data/passive-account';
import { navigationState } from '@app/core/utils/navigation-state';
import { findCardRecord } from './card-details/card-record';

const cardGuard: CanActivateFn = () =>
  !!findCardRecord() || inject(Router).createUrlTree([RouteConstants.HOME]);

/** Home leads to the pages of the customer's products. */
const data = { menuEntry: `/${RouteConstants.HOME}` };

export const productRoutes: Routes = [
  ...['', '/:defaultTab'].map((tab) => ({
    path: RouteConstants.CREDIT_CARD_DETAILS + tab,
    title: 'Tarjeta Zelmar Mastercard',
    canActivate: [cardGuard],
    data,
    loadComponent: () =>
      import('./card-details/credit-card-details-page').then((m) => m.CreditCardDetailsPage),
  })),
  {
    path: RouteConstants.SAVING_ACCOUNTS,
    title: () => navigationState<PassiveAccount>()?.productName ?? 'Cuenta',
    canActivate: [needs({ productName: '' })],
    data,
    loadComponent: () => import('./savings/saving-accounts-page').then((m) => m.SavingAccountsPage),
  },
  {
    path: RouteConstants.TIRAMO_CARD_DETAILS,
    title: 'Préstamo Tiramo',
    canActivate: [needs({ productsTiramo: {} })],
    data,
    loadComponent: () =>
      import('./loan-details/tiramo-card-details-page').then((m) => m.TiramoCardDetailsPage),
  },
  {
    path: RouteConstants.CONTACT_INFORMATION,
    title: 'Tus datos',
    loadComponent: () => import('./contact/contact-information-page').then((m) => m.ContactInformationPage),
  },
  {
    path: RouteConstants.OPTIONS,
    title: 'Ajustes',
    loadComponent: () => import('./settings/options-page').then((m) => m.OptionsPage),
  },
  {
    path: RouteConstants.INVEST,
    title: 'Depósitos a plazo',
    loadComponent: () => import('./deposits/investment-page').then((m) => m.InvestmentPage),
  },
];
