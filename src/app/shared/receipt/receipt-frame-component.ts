import {
  booleanAttribute,
  Component,
  ElementRef,
  inject,
  input,
  output,
  signal,
  viewChild,
} from '@angular/core';
import { NavController } from '@ionic/angular/common';
import { IonContent } from '@ionic/angular/ion-content';
import { BusyDirective } from '@app/shared/button/busy-directive';
import { GlobalHeaderComponent } from '@app/shared/header/global-header-component';
import { SharingService } from '@app/shared/sharing/sharing-service';
import { GenericBottomSheetControlComponent } from '@app/shared/step-flow/generic-bottom-sheet-control-component';
import { ProgressBarControlComponent } from '@app/shared/step-flow/progress-bar-control-component';
import type { Receipt } from './receipt';
import { ReceiptComponent } from './receipt-component';
import { drawReceipt } from './receipt-picture';
import type { VoucherButton } from './voucher-template';

/**
 * A whole receipt page: what stands between its tags comes below the sheet, or into the sheet with the attribute
 * `receiptNote`.
 */
@Component({
  selector: 'app-receipt-frame',
  imports: [
    BusyDirective,
    GenericBottomSheetControlComponent,
    GlobalHeaderComponent,
    IonContent,
    ProgressBarControlComponent,
    ReceiptComponent,
  ],
  templateUrl: './receipt-frame-component.html',
  styleUrl: './receipt-frame-component.scss',
})
export class ReceiptFrameComponent {
  private readonly navigation = inject(NavController);
  private readonly sharing = inject(SharingService);

  readonly receipt = input.required<Receipt>();
  /** Whether it can be saved as a picture. */
  readonly exportable = input(true);
  /** Its buttons lead to a page that takes its place: nobody comes back to it. */
  readonly leftForGood = input(false, { transform: booleanAttribute });
  /** For the page's analytics. */
  readonly exported = output<void>();
  readonly left = output<VoucherButton>();

  private readonly sheet = viewChild.required(ReceiptComponent, { read: ElementRef });
  protected readonly exporting = signal(false);

  protected async exportImage(): Promise<void> {
    this.exporting.set(true);
    this.exported.emit();
    const picture = drawReceipt(this.sheet().nativeElement);
    await (this.receipt().shared
      ? this.sharing.shareData({ picture })
      : this.sharing.downloadVoucher(picture));
    this.exporting.set(false);
  }

  protected goTo(button: VoucherButton): void {
    this.left.emit(button);
    void this.navigation.navigateRoot(`/${button.route}`, {
      state: button.customState,
      replaceUrl: this.leftForGood(),
    });
  }
}
