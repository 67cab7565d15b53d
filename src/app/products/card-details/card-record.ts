import { inject } from '@angular/core';
import type { HomeProductCard } from '@app/core/data/credit-products';
import { ProductService } from '@app/core/data/product-service';
import { isNavigationStateNew, navigationState } from '@app/core/utils/navigation-state';

/**
 * The card to show: the one that home has handed over, or among home's the one that a receipt names; for whoever names
 * none, the last. It keeps its figures only when home has just asked for them: an old bill invites to pay twice.
 */
export function findCardRecord(): Pick<HomeProductCard, 'products' | 'productDetail'> | undefined {
  const handed = navigationState<Partial<HomeProductCard> & { card?: string }>();
  const { holderCards } = inject(ProductService);
  const named = holderCards.find(({ products }) => products.cardNumberPayment === handed?.card);
  const products = handed?.products ?? (named ?? holderCards.at(-1))?.products;
  if (!products) return undefined;
  return { products, productDetail: (isNavigationStateNew() && handed?.productDetail) || null };
}
