import { Component, inject, input, type OnInit, signal } from '@angular/core';
import { IonModalToken } from '@ionic/angular';
import { StatementConstants } from '@app/core/constants/statement-constants';
import { PdfService } from '@app/core/data/pdf-service';
import { BusyDirective } from '@app/shared/button/busy-directive';
import { ZelmarLoaderComponent } from '@app/shared/loader/zelmar-loader-component';
import { STATEMENT_LOAD_ERROR_MODAL } from '@app/shared/modal/messages/product-messages';
import { ModalService } from '@app/shared/modal/modal-service';
import { ModalTitleComponent } from '@app/shared/modal/modal-title-component';
import type { Statements } from './statements';

const NAME = 'Estado de cuenta';

/** On phones, a month is chosen from a sheet, and its statement opens outside the page. */
@Component({
  selector: 'app-statement-sheet',
  imports: [BusyDirective, ModalTitleComponent, ZelmarLoaderComponent],
  template: `
    <header [modalTitle]="name"></header>
    @let months = statements().months;
    @if (months.error()) {
      <p class="notice error i-alert" role="alert">{{ failure }}</p>
    } @else if (!months.hasValue()) {
      <app-zelmar-loader />
    } @else {
      <div role="radiogroup" [attr.aria-label]="name">
        @for (month of months.value(); track month.id) {
          <label class="check">
            <input
              type="radio"
              name="month"
              [checked]="month.id === statements().month()"
              [disabled]="opening()"
              (change)="statements().month.set(month.id)"
            />
            {{ month.description }}
          </label>
        }
      </div>
      <button type="button" class="brand-button fill" [busy]="opening()" (click)="openStatement()">
        Ver
      </button>
    }
    <button type="button" class="brand-button secondary fill" (click)="dismiss()">Cancelar</button>
  `,
  styleUrl: '../../shared/modal/titled-modal.scss',
})
export class StatementSheetComponent implements OnInit {
  private readonly modals = inject(ModalService);
  private readonly pdf = inject(PdfService);
  private readonly sheet = inject(IonModalToken);

  readonly statements = input.required<Statements>();

  protected readonly name = NAME;
  protected readonly failure = StatementConstants.STATEMENT_LOAD_ERROR;
  protected readonly opening = signal(false);

  private readonly closed = new AbortController();

  constructor() {
    void this.sheet.onWillDismiss().then(() => this.closed.abort());
  }

  ngOnInit(): void {
    this.statements().open();
  }

  protected async openStatement(): Promise<void> {
    this.opening.set(true);
    try {
      await this.pdf.openPdf(this.writeStatement());
    } catch {
      if (!this.closed.signal.aborted) void this.modals.open(STATEMENT_LOAD_ERROR_MODAL);
    }
    this.dismiss();
  }

  protected dismiss(): void {
    void this.sheet.dismiss();
  }

  /** The statement's address, or nothing when there is none or nobody waits for it any more. */
  private async writeStatement(): Promise<string | undefined> {
    const { signal } = this.closed;
    const { base64 } = await this.statements().load(this.statements().month()!, signal);
    return base64 && !signal.aborted ? this.pdf.decodeBase64DataToObjectUrl(base64, NAME) : undefined;
  }
}
