import { Component, computed, inject, signal } from '@angular/core';
import { NavController } from '@ionic/angular/common';
import { IonContent } from '@ionic/angular/ion-content';
import { GoogleAnalyticsService } from '@app/core/analytics/google-analytics-service';
import { appStores } from '@app/core/constants/app-stores';
import { UserService } from '@app/core/data/user-service';
import { isNative } from '@app/core/phone/platform';
import { getUserPermission } from '@app/core/utils/user-permissions';
import { GlobalHeaderComponent } from '@app/shared/header/global-header-component';
import { ZelmarLoaderComponent } from '@app/shared/loader/zelmar-loader-component';
import { TransferConstants } from '../transfer-constants';
import { TransferErrorService } from '../transfer-error-service';
import { TRANSFER_GA4_TAGS } from '../transfer-ga4-tags';
import type { TransferRouteState } from '../transfer-types';
import {
  TRANSFER_MENU_OPTIONS,
  TRANSFER_MENU_OPTIONS_OLD,
  type TransferMenuOption,
} from './transfer-menu-options';

const CONTACT_CARD = 4;

/** Where every transfer begins: to which kind of account the money goes. */
@Component({
  selector: 'app-transfers',
  imports: [GlobalHeaderComponent, IonContent, ZelmarLoaderComponent],
  templateUrl: './transfers-page.html',
  styleUrl: './transfers-page.scss',
})
export class TransfersPage {
  private readonly analytics = inject(GoogleAnalyticsService);
  private readonly errors = inject(TransferErrorService);
  private readonly navigation = inject(NavController);
  private readonly user = inject(UserService);

  protected readonly loading = signal(true);
  protected readonly transferOptions = signal<readonly TransferMenuOption[]>([]);
  private readonly interopTransPermission = signal(false);
  /** Only the phone app sends money to contacts. */
  protected readonly invitesToApp = computed(() => {
    const cards = this.transferOptions().length;
    return this.interopTransPermission() && cards > 0 && cards < CONTACT_CARD;
  });

  protected readonly stores = appStores;

  constructor() {
    void this.loadOptions();
  }

  protected isNew({ id }: TransferMenuOption): boolean {
    return id === CONTACT_CARD;
  }

  protected goToRoute({ route, labelTag, tagG4, tagManagerActionLabel }: TransferMenuOption): void {
    const { event, TAG } = TRANSFER_GA4_TAGS.TRANSFER_OPTION_ACCOUNT_BTN;
    this.analytics.gtagPushEvent(event, { ...TAG, label: labelTag, sub_category: tagG4 });
    const state: TransferRouteState = { category: 'Transferencias', option: tagManagerActionLabel };
    void this.navigation.navigateForward(`/${route}`, { state });
  }

  private async loadOptions(): Promise<void> {
    try {
      const { channelFunctionality, userPermissions } = await this.user.getUserInformation();
      const may = (feature: string) => getUserPermission(channelFunctionality, userPermissions, feature);
      const options = may(TransferConstants.WTM08) ? TRANSFER_MENU_OPTIONS : TRANSFER_MENU_OPTIONS_OLD;
      this.interopTransPermission.set(may(TransferConstants.TRC09));
      const toContacts = isNative() && this.interopTransPermission();
      this.transferOptions.set(options.filter(({ id }) => id !== CONTACT_CARD || toContacts));
      const { event, TAG } = TRANSFER_GA4_TAGS.TRANSFER_OPTIONS_PGE;
      this.analytics.gtagPushEvent(event, TAG);
    } catch {
      void this.errors.openGeneralErrorModal();
    } finally {
      this.loading.set(false);
    }
  }
}
