import type { Routes } from '@angular/router';
import { navigationStateGuard } from '@app/core/auth/guards';
import { needs, noCampaignGuard } from '@app/core/auth/record-guards';
import { HomeRoutes, RouteConstants } from '@app/core/constants/route-constants';
import { withReceipt } from '@app/core/utils/with-receipt';
import type { OnOffCardPage } from './on-off/on-off-card-page';

const data = { menuEntry: `/${HomeRoutes.ON_OFF_CARDS}` };

export const cardControlRoutes: Routes = [
  {
    path: RouteConstants.EMERGENCY,
    title: 'Emergencias',
    loadComponent: () => import('./emergency/emergency-page').then((m) => m.EmergencyPage),
  },
  {
    path: RouteConstants.ON_OFF_CARD_DETAIL,
    title: 'Tarjeta On/Off',
    canActivate: [needs({ keyCard: '' }), noCampaignGuard],
    data,
    loadComponent: () => import('./on-off/on-off-cards-details-page').then((m) => m.OnOffCardsDetailsPage),
  },
  {
    path: RouteConstants.ON_OFF_CARDS,
    title: 'Tarjeta On/Off',
    canDeactivate: [(page: OnOffCardPage) => page.mayLeave()],
    loadComponent: () =>
      withReceipt(import('./on-off/on-off-card-page'), import('./on-off/voucher-on-off-page')).then(
        (m) => m.OnOffCardPage,
      ),
  },
  {
    path: RouteConstants.VOUCHER_BLOCK_CARD,
    title: 'Tarjeta On/Off',
    canActivate: [navigationStateGuard],
    data,
    loadComponent: () => import('./on-off/voucher-on-off-page').then((m) => m.VoucherOnOffPage),
  },
];
