import { Component, inject, input } from '@angular/core';
import { IonModalToken } from '@ionic/angular';
import { toSentenceCase } from '@app/core/utils/texts';
import { ModalTitleComponent } from '@app/shared/modal/modal-title-component';
import { onPageChange } from '@app/shared/modal/way-out';
import type { TransferScheduleShift } from '../transfer-service';

/** At which hours the bank sends money to other banks. `TransferScheduleService` opens it. */
@Component({
  selector: 'app-transfers-schedule-modal',
  imports: [ModalTitleComponent],
  template: `
    <header [modalTitle]="title()"></header>
    <dl>
      @for (shift of shiftsSchedule(); track $index) {
        <dt class="type-strong">{{ toSentenceCase(shift.description) }}</dt>
        <dd>{{ shift.content }}</dd>
      }
    </dl>
    <p class="notice i-info-purple">{{ nonWorkingDayMessage() }}</p>
    <button type="button" class="brand-button fill" (click)="close()">{{ primaryButtonText() }}</button>
  `,
  styleUrl: '../../shared/modal/titled-modal.scss',
  styles: `
    :host {
      grid-template-rows: auto 1fr;
    }
    dd {
      margin: var(--space-1) 0 var(--space-4);
      color: var(--color-text);
    }
  `,
})
export class TransfersScheduleModalComponent {
  private readonly sheet = inject(IonModalToken);

  readonly title = input.required<string>();
  readonly shiftsSchedule = input.required<readonly TransferScheduleShift[]>();
  readonly nonWorkingDayMessage = input('');
  readonly primaryButtonText = input('');

  protected readonly toSentenceCase = toSentenceCase;

  constructor() {
    onPageChange(() => this.close());
  }

  protected close(): void {
    void this.sheet.dismiss();
  }
}
