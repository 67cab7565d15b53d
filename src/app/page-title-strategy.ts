import { Service } from '@angular/core';
import { type RouterStateSnapshot, TitleStrategy } from '@angular/router';

/** Browsers' tabs and screen readers say where the customer is before they say whose app it is. */
@Service()
export class PageTitleStrategy extends TitleStrategy {
  override updateTitle(page: RouterStateSnapshot): void {
    document.title = [this.buildTitle(page), 'Riraz Zelmar'].filter(Boolean).join(' - ');
  }
}
