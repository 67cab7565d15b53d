import { inject } from '@angular/core';
import type { HomeProductCard } from '@app/core/data/credit-products';
import { ProductService } from '@app/core/data/product-service';
import { isNavigationStateNew, navigationState } from '@app/core/utils/navigation-state';

/**
 * The card to show: the one that home has handed over, or home's last one for whoever comes from a receipt. It keeps
 * its figures only when home has just asked for them: an old bill invites to pay twice.
 */
export function findCardRecord(): Pick<HomeProductCard, 'products' | 'productDetail'> | undefined {
  const handed = navigationState<Partial<HomeProductCard>>();
  const products = handed?.products ?? inject(ProductService).tcDetails?.products;
  if (!products) return undefined;
  return { products, productDetail: (isNavigationStateNew() && handed?.productDetail) || null };
}
