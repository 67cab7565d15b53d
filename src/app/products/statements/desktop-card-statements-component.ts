import { Component, input, resource } from '@angular/core';
import { StatementConstants } from '@app/core/constants/statement-constants';
import { PdfViewerComponent } from '@app/shared/pdf/pdf-viewer-component';
import { type StatementAccount, Statements } from './statements';

/** Wide screens show the chosen month's statement in the page. */
@Component({
  selector: 'app-desktop-card-statements',
  imports: [PdfViewerComponent],
  template: `
    <div class="head">
      <div>
        <h2 class="type-heading">Tu estado de cuenta</h2>
        <p>Revisa el estado de cuenta de los últimos 6 meses.</p>
      </div>
      @if (statements.months.hasValue()) {
        <select #choice aria-label="Mes" (change)="statements.month.set(choice.value)">
          @for (month of statements.months.value(); track month.id) {
            <option [value]="month.id" [selected]="month.id === statements.month()">
              {{ month.description }}
            </option>
          }
        </select>
      }
    </div>
    @if (statements.months.error() || statement.error()) {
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
export class DesktopCardStatementsComponent {
  readonly product = input.required<StatementAccount>();

  protected readonly failure = StatementConstants.STATEMENT_LOAD_ERROR;
  protected readonly statements = new Statements(this.product);
  protected readonly statement = resource({
    params: () => this.statements.month(),
    loader: ({ params, abortSignal }) => this.statements.load(params, abortSignal),
  });
}
