import { Component, input, type OnDestroy, type OnInit, type ResourceRef } from '@angular/core';
import { StatementConstants } from '@app/core/constants/statement-constants';
import { PdfViewerComponent } from '@app/shared/pdf/pdf-viewer-component';
import { RetryComponent } from '@app/shared/retry/retry-component';
import type { Statements } from './statements';

/** Wide screens show the chosen month's statement in the page. */
@Component({
  selector: 'app-desktop-card-statements',
  imports: [PdfViewerComponent, RetryComponent],
  template: `
    @let months = statements().months;
    @let statement = statements().statement;
    <div class="head">
      <div>
        <h2 class="type-heading">Tu estado de cuenta</h2>
        <p>Revisa el estado de cuenta de los últimos 6 meses.</p>
      </div>
      @if (months.hasValue()) {
        <select #choice aria-label="Mes" (change)="statements().month.set(choice.value)">
          @for (month of months.value(); track month.id) {
            <option [value]="month.id" [selected]="month.id === statements().month()">
              {{ month.description }}
            </option>
          }
        </select>
      }
    </div>
    @if (bill().error() && !months.hasValue()) {
      <app-retry what="tu estado de cuenta" (retry)="bill().reload()" />
    } @else if (months.error() || statement.error()) {
      <p class="notice error i-alert" role="alert">{{ failure }}</p>
    } @else if (!statement.hasValue()) {
      <p role="status">Cargando estado de cuenta ...</p>
    } @else if (statement.value().missing) {
      <p class="notice i-info-purple">{{ statement.value().missing }}</p>
    } @else {
      <app-pdf-viewer name="Estado de cuenta" [base64String]="statement.value().base64" />
    }
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--space-4);
    }
    .head {
      display: flex;
      flex-wrap: wrap;
      align-items: center;
      justify-content: space-between;
      gap: var(--space-4);
    }
    p {
      color: var(--color-text);
      font: var(--type-small);
    }
    select {
      width: 220px;
    }
  `,
})
export class DesktopCardStatementsComponent implements OnInit, OnDestroy {
  /** The bank keeps the statements under its account. */
  readonly bill = input.required<ResourceRef<unknown>>();
  readonly statements = input.required<Statements>();

  protected readonly failure = StatementConstants.STATEMENT_LOAD_ERROR;

  ngOnInit(): void {
    this.statements().open();
  }

  ngOnDestroy(): void {
    this.statements().close();
  }
}
