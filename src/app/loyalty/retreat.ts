import { inject } from '@angular/core';
import { Router } from '@angular/router';
import { NavController } from '@ionic/angular/common';

/**
 * For the fields of a page that may turn out to have nothing for the customer: leads them back to another one. The way
 * back from there must not lead to this page, which would only send them away again.
 */
export function prepareRetreat(): (page: string) => void {
  const navigation = inject(NavController);
  const router = inject(Router);
  return (page) => {
    const before = router.lastSuccessfulNavigation()?.previousNavigation;
    if (String(before?.finalUrl) === page) navigation.back();
    else void navigation.navigateBack(page, { replaceUrl: true });
  };
}
