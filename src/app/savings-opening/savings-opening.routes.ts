import type { Route, Routes } from '@angular/router';
import { mapDirectEntryGuard, navigationStateGuard } from '@app/core/auth/guards';
import { HomeRoutes, RouteConstants } from '@app/core/constants/route-constants';
import { withReceipt } from '@app/core/utils/with-receipt';

const { ACCOUNT_OFFERS, AHORRO, BENEFITS, SALARY_INFO, SUCCESS, SUMMARY, SWORN_DECLARATION } = RouteConstants;

/** A page of an opening, which gets what the customer has chosen and declared on the one before. */
const step = (path: string, title: string, loadComponent: Route['loadComponent']): Route => ({
  path: `${AHORRO}/${path}`,
  title,
  canActivate: [navigationStateGuard],
  data: { menuEntry: `/${HomeRoutes.AHORRO}` },
  loadComponent,
});

/** What the bank offers may have changed by the time of a reload. */
const offer: typeof step = (...page) => ({
  ...step(...page),
  canActivate: [mapDirectEntryGuard, navigationStateGuard],
});

export const savingsOpeningRoutes: Routes = [
  {
    path: AHORRO,
    title: 'Ahorros',
    loadComponent: () => import('./offers/ahorro-page').then((m) => m.AhorroPage),
  },
  offer(ACCOUNT_OFFERS, '¡Abre tu cuenta hoy!', () =>
    import('./offers/account-offers-page').then((m) => m.AccountOffersPage),
  ),
  offer(BENEFITS, 'Beneficios de tu cuenta', () =>
    import('./offers/account-benefits-page').then((m) => m.AccountBenefitsPage),
  ),
  step(SWORN_DECLARATION, 'Declaración jurada', () =>
    import('./declaration/sworn-declaration-page').then((m) => m.SwornDeclarationPage),
  ),
  step(SALARY_INFO, 'Ingresa tus datos', () =>
    import('./salary/salary-information-page').then((m) => m.SalaryInformationPage),
  ),
  step(SUMMARY, 'Resumen de la apertura de cuenta', () =>
    withReceipt(import('./summary/summary-page'), import('./success/success-page')).then(
      (m) => m.SummaryPage,
    ),
  ),
  step(SUCCESS, 'Cuenta abierta', () => import('./success/success-page').then((m) => m.SuccessPage)),
];
