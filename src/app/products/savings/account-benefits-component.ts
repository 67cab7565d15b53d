import { Component, computed, inject, input } from '@angular/core';
import { Router } from '@angular/router';
import { AccountTermsCodes } from '@app/core/constants/savings-terms-codes';
import type { PassiveAccount } from '@app/core/data/passive-account';
import { PdfService } from '@app/core/data/pdf-service';
import { SavingsService } from '@app/core/data/savings-service';
import { watchPresence } from '@app/core/utils/presence';
import { AlertService } from '@app/shared/alert/alert-service';
import { benefitsOf } from './account-benefits';

/** What an account is good for, and the way to its rates. */
@Component({
  selector: 'app-account-benefits',
  template: `
    <ul>
      @for (benefit of benefits(); track $index) {
        <li [class]="benefit.icon"><span [innerHTML]="benefit.content"></span></li>
      }
    </ul>
    @if (termsCode()) {
      <button type="button" class="link" (click)="getRatesURL()">Ver tasas y tarifas</button>
    }
  `,
  styles: `
    ul {
      display: grid;
      grid-template-columns: repeat(auto-fill, minmax(220px, 1fr));
      gap: var(--space-5) var(--space-8);
      margin-bottom: var(--space-3);
    }
    li {
      display: flex;
      gap: var(--space-3);
    }
  `,
})
export class AccountBenefitsComponent {
  private readonly alerts = inject(AlertService);
  private readonly pdf = inject(PdfService);
  private readonly isShown = watchPresence();
  private readonly router = inject(Router);
  private readonly savings = inject(SavingsService);

  readonly account = input.required<PassiveAccount>();

  protected readonly benefits = computed(() => benefitsOf(this.account()));
  protected readonly termsCode = computed(
    () => AccountTermsCodes[this.account().productType] ?? this.account().benefits,
  );

  protected getRatesURL(): void {
    const retry = () => this.getRatesURL();
    this.pdf
      .openPdf(this.savings.getRatesURL(this.termsCode()))
      .catch(() => this.isShown() && this.alerts.openErrorAlert(this.router.url, { retry }));
  }
}
