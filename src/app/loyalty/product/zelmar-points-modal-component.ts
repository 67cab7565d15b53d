import { Component, inject, input } from '@angular/core';
import { IonModalToken } from '@ionic/angular';
import { ModalTitleComponent } from '@app/shared/modal/modal-title-component';

export const TOKEN_EXPLANATION = [
  {
    title: '¿Qué es el Token Digital Kelvo?',
    text: 'El Token Digital Kelvo es un método de seguridad que te permitirá autorizar tus transacciones directo desde tu app Riraz Zelmar.',
  },
];

/** A message in titled paragraphs. */
@Component({
  selector: 'app-zelmar-points-modal',
  imports: [ModalTitleComponent],
  template: `
    <header [modalTitle]="title()"></header>
    @for (paragraph of listData(); track $index) {
      <section>
        <h3 class="type-strong">{{ paragraph.title }}</h3>
        <p>{{ paragraph.text }}</p>
      </section>
    }
    <button type="button" class="brand-button fill" (click)="sheet.dismiss()">Entendido</button>
  `,
  styleUrl: '../../shared/modal/titled-modal.scss',
  styles: `
    p {
      margin-top: var(--space-1);
      color: var(--color-text);
    }
    .brand-button {
      align-self: end;
      margin-top: var(--space-4);
    }
  `,
})
export class ZelmarPointsModalComponent {
  protected readonly sheet = inject(IonModalToken);

  readonly title = input.required<string>();
  readonly listData = input.required<{ title: string; text: string }[]>();
}
