import { Component, inject } from '@angular/core';
import type { ProductCategory, ProductTransaction } from '@app/loyalty/catalogue';
import { RedeemDetailsModalComponent } from '@app/loyalty/redemptions/redeem-details-modal-component';
import {
  CODE_NOT_RECEIVED_MODAL,
  NOT_DIGITAL_USER_MODAL,
  PASSWORD_CHANGED_MODAL,
} from '@app/loyalty/loyalty-messages';
import { ModalService } from '@app/shared/modal/modal-service';

@Component({
  template: `
    <div class="kit-row">
      @for (type of types; track type) {
        <button class="brand-button secondary" (click)="open(type)">{{ type }}</button>
      }
      <button class="brand-button secondary" (click)="open('barcode', 'gift-card')">Gift card</button>
      @for (message of messages; track message.title) {
        <button class="brand-button secondary" (click)="modals.open(message)">{{ message.title }}</button>
      }
    </div>
  `,
})
export class RedemptionsPiece {
  protected readonly modals = inject(ModalService);

  protected readonly types = ['barcode', 'qrcode', 'normal', 'normalPlusCode', 'barcodePlusID'] as const;
  protected readonly messages = [NOT_DIGITAL_USER_MODAL, PASSWORD_CHANGED_MODAL, CODE_NOT_RECEIVED_MODAL];

  protected open(codeType: ProductCategory['codeType'], categoryId = 'gift-card-2'): void {
    const code: Partial<ProductTransaction> = {
      fullName: 'Gift Card Electro Quendara',
      sku: '100402',
      category: categoryId,
      code: '7750384120569',
      password: '4410',
    };
    const category: Partial<ProductCategory> = {
      codeType,
      name: 'Gift Cards de tienda',
      modalMessage: 'Muestra este código en caja',
      categoryInstructions: [
        { iconURL: '/pictures/use-store.svg', text: 'Acércate a la caja.' },
        { iconURL: '/pictures/use-receipt.svg', text: 'Úsalo en una sola compra y guarda tu boleta.' },
      ],
    };
    void this.modals.show(RedeemDetailsModalComponent, code.fullName!, { code, category });
  }
}
