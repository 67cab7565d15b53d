import { inject } from '@angular/core';
import { type CanActivateFn, type Route, Router, type Routes } from '@angular/router';
import { navigationStateGuard } from '@app/core/auth/guards';
import { HomeRoutes, RouteConstants } from '@app/core/constants/route-constants';
import { navigationState } from '@app/core/utils/navigation-state';
import { isLike } from '@app/core/utils/shapes';
import { withReceipt } from '@app/core/utils/with-receipt';

const dashboard = `/${HomeRoutes.ZELMAR_POINTS_DASHBOARD}`;
const data = { menuEntry: dashboard };

/** Whoever comes without a product, as by an address that was copied, can choose one. */
const productGuard: CanActivateFn = () =>
  isLike(navigationState(), { product: { refId: '' } }) || inject(Router).parseUrl(dashboard);

const benefits = (path: string, title: string, category?: 'plus' | 'silver' | 'gold'): Route => ({
  path,
  title,
  data: { ...data, category },
  loadComponent: () => import('./benefits/category-benefits-page').then((m) => m.CategoryBenefitsPage),
});

export const loyaltyRoutes: Routes = [
  {
    path: RouteConstants.ZELMAR_POINTS_DASHBOARD,
    title: 'Explora tus Zelmar Oltrea',
    loadComponent: () =>
      import('./dashboard/zelmar-points-dashboard-page').then((m) => m.ZelmarPointsDashboardPage),
  },
  {
    path: RouteConstants.PRODUCT_LIST,
    title: 'Catálogo de puntos',
    data,
    loadComponent: () => import('./catalogue-list/product-list-page').then((m) => m.ProductListPage),
  },
  {
    path: RouteConstants.ZELMAR_POINTS_DETAILS,
    title: 'Tus Puntos Categoría',
    data,
    loadComponent: () => import('./category/zelmar-points-detail-page').then((m) => m.ZelmarPointsDetailPage),
  },
  benefits(RouteConstants.GOLD_SILVER_BENEFITS, 'Beneficios Categorías'),
  benefits(RouteConstants.GOLD_BENEFITS, 'Categoría Gold', 'gold'),
  benefits(RouteConstants.SILVER_BENEFITS, 'Categoría Silver', 'silver'),
  benefits(RouteConstants.PLUS_BENEFITS, 'Categoría Plus', 'plus'),
  {
    path: RouteConstants.PRODUCT,
    title: 'Canjear puntos',
    data,
    canActivate: [productGuard],
    loadComponent: () =>
      withReceipt(import('./product/product-page'), import('./gift-card/gift-card-page')).then(
        (m) => m.ProductPage,
      ),
  },
  {
    path: RouteConstants.GIFT_CARD,
    title: 'Tu código',
    data,
    canActivate: [navigationStateGuard],
    loadComponent: () => import('./gift-card/gift-card-page').then((m) => m.GiftcardPage),
  },
  {
    path: RouteConstants.PRODUCT_VIEW_KELVO,
    title: 'Ver código',
    data,
    canActivate: [productGuard],
    loadComponent: () => import('./code-view/product-view-kelvo-page').then((m) => m.ProductViewKelvoPage),
  },
  {
    path: RouteConstants.REDEEM,
    title: 'Canjear puntos',
    data: { ...data, isErrand: true },
    loadComponent: () =>
      withReceipt(
        import('./redeem/redeem-gift-cards-page'),
        import('./gift-card/gift-card-page'),
        import('@app/shared/receipt/voucher-page'),
      ).then((m) => m.RedeemGiftCardsPage),
  },
  {
    path: RouteConstants.REDEEM_VOUCHER,
    title: 'Comprobante',
    data,
    canActivate: [navigationStateGuard],
    loadComponent: () => import('@app/shared/receipt/voucher-page').then((m) => m.VoucherPage),
  },
];
