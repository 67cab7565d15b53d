import { Component, inject, input } from '@angular/core';
import { IonModalToken } from '@ionic/angular';
import { ModalTitleComponent } from '@app/shared/modal/modal-title-component';
import { onPageChange } from '@app/shared/modal/way-out';
import { settings } from '@settings';

/** What an insurance of a loan covers. */
@Component({
  selector: 'app-tiramo-t24-modal',
  imports: [ModalTitleComponent],
  templateUrl: './tiramo-t24-modal-component.html',
  styleUrls: ['../../../shared/modal/titled-modal.scss', './tiramo-t24-modal-component.scss'],
})
export class TiramoT24ModalComponent {
  private readonly sheet = inject(IonModalToken);

  /** 1 insures the debt, 2 gives the premiums back as well, 3 insures the customer's life. */
  readonly value = input.required<1 | 2 | 3>();

  protected readonly insurance = settings.LOAN_INSURANCE;
  protected readonly titles = {
    1: 'Desgravamen sin devolución',
    2: 'Desgravamen con devolución',
    3: 'Detalle Seguro de Vida',
  };

  constructor() {
    onPageChange(() => this.close());
  }

  protected close(): void {
    void this.sheet.dismiss();
  }
}
