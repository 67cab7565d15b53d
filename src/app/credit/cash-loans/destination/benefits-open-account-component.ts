import { Component, inject } from '@angular/core';
import { IonModalToken } from '@ionic/angular';
import { ModalTitleComponent } from '@app/shared/modal/modal-title-component';

/** What the account is good for that the bank opens for a loan. */
@Component({
  selector: 'app-benefits-open-account',
  imports: [ModalTitleComponent],
  template: `
    <header modalTitle="Disfruta los beneficios de tu cuenta de ahorro simple"></header>
    <ul>
      @for (benefit of benefits; track benefit.icon) {
        <li [class]="benefit.icon">
          <div>
            <b>{{ benefit.title }}</b>
            <p>{{ benefit.description }}</p>
          </div>
        </li>
      }
    </ul>
    <button type="button" class="brand-button fill" (click)="sheet.dismiss()">Regresar</button>
  `,
  styleUrl: '../../../shared/modal/titled-modal.scss',
  styles: `
    ul {
      display: grid;
      gap: var(--space-4);
    }
    li {
      display: flex;
      gap: var(--space-3);
      min-height: 40px;
    }
    b {
      font: var(--type-strong);
    }
    p {
      color: var(--color-text);
      font: var(--type-small);
    }
  `,
})
export class BenefitsOpenAccountComponent {
  protected readonly sheet = inject(IonModalToken);

  protected readonly benefits = [
    {
      icon: 'i-cost-zero-yellow',
      title: 'Cero costo de mantenimiento, tengas el saldo que tengas.',
    },
    {
      icon: 'i-card-3dot-yellow',
      title: 'Acceso a la Banca por Internet para realizar tus pagos y transferencias',
      description:
        'Realizar transferencias o pagos a tu Tarjeta de Crédito ingresando a la Banca por Internet.',
    },
    {
      icon: 'i-bag-yellow',
      title: 'Tarjeta de Débito para realizar compras en el Perú y en el extranjero.',
      description:
        'Comprar en Tiendas Zelmar, en establecimientos afiliados a MasterCard en el Perú y en el extranjero.',
    },
    {
      icon: 'i-clock-yellow',
      title: 'Atención en horario extendido de lunes a domingo en las agencias.',
    },
  ];
}
