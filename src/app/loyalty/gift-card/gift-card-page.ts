import { NgTemplateOutlet } from '@angular/common';
import { Component, computed, inject, resource, signal } from '@angular/core';
import { Router, RouterLink } from '@angular/router';
import { NavController } from '@ionic/angular/common';
import { IonContent } from '@ionic/angular/ion-content';
import { PrivateDirective } from '@app/core/analytics/private-directive';
import { AppConstants } from '@app/core/constants/app-constants';
import { HomeRoutes, RouteConstants } from '@app/core/constants/route-constants';
import { StatementConstants } from '@app/core/constants/statement-constants';
import { PdfService } from '@app/core/data/pdf-service';
import { CoveredDirective } from '@app/core/phone/covered-directive';
import { isNativePlatform } from '@app/core/phone/platform';
import { formatDate } from '@app/core/utils/dates';
import { navigationState } from '@app/core/utils/navigation-state';
import { watchPresence } from '@app/core/utils/presence';
import { isWideScreen } from '@app/core/utils/screen-width';
import { AlertService } from '@app/shared/alert/alert-service';
import { BusyDirective } from '@app/shared/button/busy-directive';
import { DrawnCodeComponent } from '@app/shared/drawn-code/drawn-code-component';
import { ZelmarLoaderComponent } from '@app/shared/loader/zelmar-loader-component';
import { ModalService } from '@app/shared/modal/modal-service';
import { formatAmount } from '@app/shared/money/format-amount';
import { PdfViewerComponent } from '@app/shared/pdf/pdf-viewer-component';
import { RetryComponent } from '@app/shared/retry/retry-component';
import { GenericBottomSheetControlComponent } from '@app/shared/step-flow/generic-bottom-sheet-control-component';
import { expirationOf, isUsable, productLink, type ProductTransaction } from '../catalogue';
import { CatalogueService } from '../catalogue-service';
import { GlobalHeaderVantaComponent } from '../global-header-vanta-component';
import { InstructionsComponent } from '../instructions-component';
import { MARK_AS_USED_MODAL } from '../loyalty-messages';
import { LoyaltySessionService } from '../loyalty-session-service';
import { RedeemedCodeComponent } from '../redeemed-code-component';
import { RedemptionService } from '../redemption-service';
import { VisorVantaValeComponent } from './visor-vanta-vale-component';

const { GiftCardType, MODAL_PRIMARY_PRESSED } = AppConstants;

/** Names the code to show. Whoever reads a code can spend it, so it never stands in an address. */
export interface GiftCardNavState extends Pick<ProductTransaction, 'sku' | 'code' | 'category' | 'fullName'> {
  /** The customer has just redeemed it. */
  confirmation?: boolean;
}

/** A code that the customer got for points, as the till or the online store takes it. */
@Component({
  selector: 'app-giftcard',
  imports: [
    BusyDirective,
    CoveredDirective,
    DrawnCodeComponent,
    GenericBottomSheetControlComponent,
    GlobalHeaderVantaComponent,
    InstructionsComponent,
    IonContent,
    NgTemplateOutlet,
    PdfViewerComponent,
    PrivateDirective,
    RedeemedCodeComponent,
    RetryComponent,
    RouterLink,
    ZelmarLoaderComponent,
  ],
  templateUrl: './gift-card-page.html',
  styleUrl: './gift-card-page.scss',
})
export class GiftcardPage {
  private readonly alerts = inject(AlertService);
  private readonly catalogue = inject(CatalogueService);
  /** Another code may be on screen by now, at the same address. */
  private readonly isShown = watchPresence();
  private readonly modals = inject(ModalService);
  private readonly navigation = inject(NavController);
  private readonly pdfs = inject(PdfService);
  private readonly redemptions = inject(RedemptionService);
  private readonly router = inject(Router);
  private readonly session = inject(LoyaltySessionService);

  private readonly named = navigationState<GiftCardNavState>()!;
  protected readonly fullName = this.named.fullName;
  protected readonly confirmation = this.named.confirmation;

  protected readonly GiftCardType = GiftCardType;
  protected readonly CATALOGUE_TAB = 1;
  protected readonly REDEMPTIONS_TAB = 2;
  protected readonly dashboard = `/${HomeRoutes.ZELMAR_POINTS_DASHBOARD}`;
  protected readonly formatDate = formatDate;
  protected readonly isUsable = isUsable;
  protected readonly tab = this.confirmation ? this.CATALOGUE_TAB : this.REDEMPTIONS_TAB;

  protected readonly redemption = resource({
    loader: async () => {
      const [exchange, category] = await Promise.all([
        this.named.code ? this.catalogue.getExchange(this.named) : undefined,
        // The code was paid for: without its category it can still be read.
        this.catalogue.getCategory(this.named.category).catch(() => undefined),
      ]);
      if (!exchange && !this.confirmation) void this.leave();
      return { exchange, category };
    },
  });
  private readonly found = computed(() => (this.redemption.hasValue() ? this.redemption.value() : undefined));
  protected readonly exchange = computed(() => this.found()?.exchange?.data);
  protected readonly productCategory = computed(() => this.found()?.category);
  protected readonly codeType = computed(() => {
    const category = this.productCategory();
    return category ? category.codeType : 'normal';
  });

  protected readonly expirationDate = computed(() => formatDate(expirationOf(this.exchange()!)));
  protected readonly confirmationText = computed(() => {
    const { category, successMessage = '', successMessagePWA } = this.exchange()!;
    if (!this.confirmation) return '';
    return (category !== GiftCardType.GIFTCARD && successMessagePWA) || successMessage;
  });
  protected readonly tabName = computed(() => {
    const names: Record<string, string> = {
      [GiftCardType.GIFTCARD]: 'Para Tiendas Zelmar',
      [GiftCardType.E_GIFTCARD]: `Para ${AppConstants.ONLINE_STORE_TEXT}`,
    };
    return names[this.exchange()!.category];
  });

  private readonly product = resource({
    params: () => (this.named.category === GiftCardType.E_GIFTCARD ? this.named.sku : undefined),
    loader: async ({ params: sku }) => (await this.catalogue.getProduct(sku)) ?? null,
  });
  /** Only electronic gift cards are spent online. */
  protected readonly link = computed(() =>
    productLink((this.product.hasValue() && this.product.value()) || undefined),
  );
  protected readonly brochure = resource({ loader: () => this.catalogue.getBrochure() });

  protected readonly marking = signal(false);
  protected readonly loadingPdf = signal(false);
  protected readonly voucherPdf = signal('');
  protected readonly voucherError = signal('');

  protected getMaskCode({ cvv, code }: ProductTransaction): string {
    return cvv || code.slice(-3);
  }

  protected async marcarUtilizado(): Promise<void> {
    if ((await this.modals.open(MARK_AS_USED_MODAL)) === MODAL_PRIMARY_PRESSED) await this.markAsUsed();
  }

  protected async showVoucher(): Promise<void> {
    if (isWideScreen()) {
      await this.loadVoucher();
    } else if (isNativePlatform('ios')) {
      const documentData = await this.loadVoucher();
      if (documentData) await this.modals.show(VisorVantaValeComponent, 'Vale de canje', { documentData });
    } else {
      // Begun in the tap itself, or browsers block the window.
      const address = this.loadVoucher().then((pdf) =>
        pdf ? this.pdfs.decodeBase64DataToObjectUrl(pdf, 'valeCencosudPdf') : undefined,
      );
      await this.pdfs
        .openPdf(address)
        .catch(() => this.explainVoucher(StatementConstants.PARTNER_VOUCHER_LOAD_ERROR));
    }
  }

  private async markAsUsed(): Promise<void> {
    this.marking.set(true);
    try {
      await this.catalogue.markAsUsed(this.found()!.exchange!.id);
      this.redemption.update(
        (found) =>
          found?.exchange && {
            ...found,
            exchange: { ...found.exchange, data: { ...found.exchange.data, markAsUsed: true } },
          },
      );
    } catch {
      if (this.isShown() && (await this.alerts.openErrorAlert(this.router.url))) await this.markAsUsed();
    } finally {
      this.marking.set(false);
    }
  }

  /** Kept once it is here. */
  private async loadVoucher(): Promise<string> {
    if (this.voucherPdf()) return this.voucherPdf();
    const { value, code } = this.exchange()!;
    this.loadingPdf.set(true);
    this.voucherError.set('');
    const answer = await this.redemptions
      .getVoucherCencosudPdf({
        expirationDate: this.expirationDate(),
        amountVoucher: value ? formatAmount(value).replace('.00', '').replace(/\s/, '') : '',
        valuedCode: code,
      })
      .catch(() => null);
    this.loadingPdf.set(false);
    const outcome = String(answer?.code);
    if (outcome === '0' && answer?.base64String) {
      this.voucherPdf.set(answer.base64String);
    } else {
      const { PARTNER_VOUCHER_NOT_GENERATED, PARTNER_VOUCHER_LOAD_ERROR } = StatementConstants;
      this.explainVoucher(outcome === '1' ? PARTNER_VOUCHER_NOT_GENERATED : PARTNER_VOUCHER_LOAD_ERROR);
    }
    return this.voucherPdf();
  }

  private explainVoucher(subHeader: string): void {
    this.voucherError.set(subHeader.replace(/\.?$/, '.'));
    // On phones that text may be out of sight.
    if (!isWideScreen() && this.isShown())
      void this.alerts.openErrorAlert(this.router.url, { subHeader, hideRetry: true });
  }

  /** No such code, or not this customer's. */
  private async leave(): Promise<void> {
    void this.session.showError();
    await this.navigation.navigateRoot(`/${RouteConstants.HOME}`, { replaceUrl: true });
  }
}
