import {
  Component,
  computed,
  effect,
  inject,
  linkedSignal,
  resource,
  signal,
  untracked,
} from '@angular/core';
import { NavController, type ViewWillEnter } from '@ionic/angular/common';
import { IonContent } from '@ionic/angular/ion-content';
import { Authorization } from '@app/authorization/authorization';
import { AuthorizationComponent } from '@app/authorization/authorization-component';
import { SignOutService } from '@app/core/auth/sign-out-service';
import { AppConstants } from '@app/core/constants/app-constants';
import { HomeRoutes, RouteConstants } from '@app/core/constants/route-constants';
import { ProductService } from '@app/core/data/product-service';
import { RuoffersService } from '@app/core/data/ruoffers-service';
import { UserService } from '@app/core/data/user-service';
import { onSessionEnd } from '@app/core/session/session-end';
import { watchPresence } from '@app/core/utils/presence';
import { delay } from '@app/core/utils/waiting';
import { BusyDirective } from '@app/shared/button/busy-directive';
import { ExecutionService } from '@app/shared/execution/execution-service';
import { GlobalHeaderComponent } from '@app/shared/header/global-header-component';
import {
  NO_CREDIT_CARD_MODAL,
  PLEASE_WAIT_TEXTS,
  REQUEST_FAILED_MODAL,
  REQUEST_FAILED_RETRY_MODAL,
  TEMPORARY_BLOCK_FAILED_MODAL,
  UNSAVED_CARD_CHANGES_MODAL,
} from '@app/shared/modal/messages/product-messages';
import type { ModalOptions } from '@app/shared/modal/modal-options';
import { ModalService } from '@app/shared/modal/modal-service';
import { GenericBottomSheetControlComponent } from '@app/shared/step-flow/generic-bottom-sheet-control-component';
import { GenericHeaderControlComponent } from '@app/shared/step-flow/generic-header-control-component';
import { GenericModalWaitComponent } from '@app/shared/step-flow/generic-modal-wait-component';
import { type CardButtonData, listCards } from './card-button-data';
import { CardChange } from './card-change';
import { CARD_RESTRICTIONS, type CardRestriction, type CardState } from './card-restriction';
import { OnOffCardListComponent } from './on-off-card-list-component';
import { OnOffOptionListComponent } from './on-off-option-list-component';
import { type CardOperationRequest, OnOffRestrictionService } from './on-off-restriction-service';
import { fillOnOffReceipt } from './on-off-receipt';

const ON_OFF_TRANSACTION_INFO = {
  operation: 'ONOFF',
  transactionType: 'ONOFF',
  transactionName: 'ONOFFC',
  subTypeTransaction: 'ONOFFC',
};

const LOADS_BEFORE_LEAVING = 3;
/** How long a change waits to hear what else the bank has changed. */
const STATE_LIMIT_MS = 5000;
/** How long a bank may take to act on a change whose answer was lost. */
const LATE_CHANGE_MS = 10_000;
const LATE_CHANGE_POLL_MS = 2000;

/** Switches a card and its services off and on, once the customer has authorized it. */
@Component({
  selector: 'app-on-off-card',
  imports: [
    AuthorizationComponent,
    BusyDirective,
    GenericBottomSheetControlComponent,
    GenericHeaderControlComponent,
    GenericModalWaitComponent,
    GlobalHeaderComponent,
    IonContent,
    OnOffCardListComponent,
    OnOffOptionListComponent,
  ],
  templateUrl: './on-off-card-page.html',
  styleUrl: './on-off-card-page.scss',
})
export class OnOffCardPage implements ViewWillEnter {
  private readonly modals = inject(ModalService);
  private readonly navigation = inject(NavController);
  private readonly offers = inject(RuoffersService);
  private readonly products = inject(ProductService);
  /** Whoever has gone elsewhere hears nothing of what could not be loaded: it is loaded anew when they are back. */
  private readonly isShown = watchPresence();
  private readonly service = inject(OnOffRestrictionService);
  private readonly user = inject(UserService);

  protected readonly atWork = inject(ExecutionService).atWork;
  protected readonly pleaseWait = PLEASE_WAIT_TEXTS;
  protected readonly step = signal<'cards' | 'switches' | 'authorization'>('cards');

  protected readonly cards = resource({ loader: () => this.loadCards() });
  protected readonly card = signal<CardButtonData | undefined>(undefined);
  private failedLoads = 0;
  private sessionOver = false;
  /** Whether the customer leaves without saving, while they are asked. */
  private unsaved?: Promise<boolean>;

  private readonly held = resource({
    params: () => this.card(),
    loader: async ({ params: card }) => this.service.getCardState(await this.identify(card)),
  });
  /** As the customer has set the switches. Absent while the bank is asked how they are. */
  protected readonly wanted = linkedSignal<CardState | undefined>(() =>
    this.held.hasValue() && !this.held.isLoading() ? this.held.value() : undefined,
  );
  protected readonly change = computed(() => {
    const wanted = this.wanted();
    const change = wanted && new CardChange(this.held.value()!, wanted);
    return change?.items.length ? change : undefined;
  });

  /** What the customer is to approve: the switches may move afterwards, this does not. */
  private settled!: { card: CardButtonData; change: CardChange; key: string };

  protected readonly authorization = new Authorization<CardRestriction[]>({
    doubt: 'card',
    transactionInfo: ON_OFF_TRANSACTION_INFO,
    transactionData: ({ userId, deviceType, date }) => {
      const { card, change } = this.settled;
      return {
        'S.Tarjeta': card.title,
        'S.Número': card.subtitle,
        'S.Operación': 'on/off',
        flow: 'ONOFFC',
        userId,
        deviceType,
        'D.Fecha': date,
        'ONOFF.name': 'ONOFF',
        'ONOFF.card': 'ONFF',
        'ONOFF.estadoTarjeta': change.ofCard && change.after.ESTADO_TARJETA,
        'ONOFF.estadoServicios': change.ofCard ? null : change.items.some(({ label }) => change.after[label]),
      };
    },
    getToken: () => this.getToken(),
    refused: () => {
      if (this.step() === 'switches') void this.leaveAfter(REQUEST_FAILED_MODAL);
    },
    validate: ({ token, uuidTransaction, method }, ask) => {
      const approval = {
        keyGuid: this.settled.key,
        authWidgetToken: token,
        uuidTransaction,
        transferAuthorizationMethod: method,
        stateWidget: 'OK',
      } as const;
      return this.settled.change.apply({
        services: () => ask(() => this.service.validateRestrictionWidgetToken(approval)),
        card: () => ask(() => this.service.validateTemporaryBlockWidgetToken(approval)),
      });
    },
    isAnswer: () => true,
    finish: (missing) => this.tellOutcome(missing),
    lost: () => this.askForOutcome(),
  });

  constructor() {
    onSessionEnd(() => (this.sessionOver = true));
    inject(SignOutService).askFirst(() => this.mayLeave());
    effect(() => {
      const isEmpty = this.cards.hasValue() && !this.cards.value().length;
      const message =
        this.cards.status() === 'error' ? REQUEST_FAILED_MODAL : isEmpty && NO_CREDIT_CARD_MODAL;
      if (message && this.isShown()) void this.leaveAfter(message);
    });
    effect(() => {
      if (this.held.status() === 'error') untracked(() => void this.explainFailedLoad());
    });
  }

  ionViewWillEnter(): void {
    if (this.step() === 'cards') this.cards.reload();
    if (this.step() === 'switches') this.held.reload();
  }

  protected choose(card: CardButtonData): void {
    this.card.set({ ...card });
    this.step.set('switches');
  }

  protected async save(): Promise<void> {
    const change = this.change()!;
    this.settled = { card: this.card()!, change, key: '' };
    // Whoever has gone back meanwhile, or has set the switches anew, wants another one.
    if ((await this.authorization.start()) && this.change() === change) this.step.set('authorization');
  }

  protected async goBack(): Promise<void> {
    if (this.step() === 'authorization') this.showSwitches();
    else if (this.step() === 'cards') this.leave();
    else if (await this.mayLeave()) this.showCards();
  }

  protected leave(): void {
    void this.navigation.navigateBack(`/${RouteConstants.HOME}`);
  }

  /** A card that reads as blocked is still open: whichever way its customer turns, they are asked first. */
  async mayLeave(): Promise<boolean> {
    if (this.sessionOver || !this.isShown() || this.step() !== 'switches' || !this.change()) return true;
    // Two quick taps get one answer.
    this.unsaved ??= this.askToSave().finally(() => (this.unsaved = undefined));
    return this.unsaved;
  }

  private async askToSave(): Promise<boolean> {
    const answer = await this.modals.open(UNSAVED_CARD_CHANGES_MODAL, { backdropDismiss: false });
    if (answer === AppConstants.MODAL_PRIMARY_PRESSED) void this.save();
    return answer === AppConstants.MODAL_SECONDARY_PRESSED;
  }

  private showCards(): void {
    this.card.set(undefined);
    this.step.set('cards');
  }

  private showSwitches(): void {
    this.step.set('switches');
    this.held.reload();
  }

  private async loadCards(): Promise<CardButtonData[]> {
    const { customerId } = await this.user.getUserInformation();
    return listCards(await this.products.getAuthenticatedConsolidatedProductsWebPwa({ customerId }));
  }

  private async identify({ key, subtitle }: CardButtonData): Promise<CardOperationRequest> {
    const { customerId } = await this.user.getUserInformation();
    return { sessionId: key, cardNumber: subtitle.slice(-4), userId: customerId };
  }

  private async getToken(): Promise<string> {
    const request = await this.identify(this.settled.card);
    // What the customer has not touched stays as the bank has it by now. A lost card is not left open for that.
    const state = this.service.getCardState(request).catch(() => undefined);
    const now = await Promise.race([state, delay(STATE_LIMIT_MS)]);
    const change = now ? this.settled.change.basedOn(now) : this.settled.change;
    this.settled.change = change;
    const { after, pastValues } = change;
    const answer = await this.service.getWidgetToken({
      ...request,
      cardActive: after.ESTADO_TARJETA,
      restrictions: CARD_RESTRICTIONS.map(({ label, title_save }) => ({
        label,
        value: after[label],
        description: title_save,
      })),
      // The bank reads the state that is wanted here, too.
      isCardBlockChanged: after.ESTADO_TARJETA,
      pastValues,
    });
    if (String(answer?.code) !== '0') throw answer;
    this.settled.key = answer.cacheKey;
    return answer.accessToken;
  }

  private async tellOutcome(missing: CardRestriction[]): Promise<void> {
    const { card, change } = this.settled;
    if (missing.length === change.items.length) {
      const staysBlocked = change.ofCard && change.after.ESTADO_TARJETA;
      return staysBlocked
        ? this.leaveAfter(REQUEST_FAILED_MODAL)
        : this.leaveAfter(TEMPORARY_BLOCK_FAILED_MODAL, HomeRoutes.EMERGENCY);
    }
    const { email } = await this.user.getUserInformation();
    await this.navigation.navigateRoot(`/${HomeRoutes.VOUCHER_BLOCK_CARD}`, {
      state: fillOnOffReceipt(card, missing, email),
      replaceUrl: true,
    });
    void this.offers.refreshRuoOffers();
  }

  /**
   * The answer was lost, but the bank can tell what it holds of the card. It may still be acting. True when the customer
   * has heard of it.
   */
  private async askForOutcome(): Promise<boolean> {
    const { card, change } = this.settled;
    const end = Date.now() + LATE_CHANGE_MS;
    let missing: CardRestriction[] | undefined;
    do {
      if (missing) await delay(LATE_CHANGE_POLL_MS);
      const state = await this.identify(card)
        .then((request) => this.service.getCardState(request))
        .catch(() => undefined);
      missing = state && change.findMissing(state);
    } while (missing?.length && Date.now() < end && !this.sessionOver);
    if (this.sessionOver) return false;
    if (missing) await this.tellOutcome(missing);
    // Under the advice to look there.
    else this.showCards();
    return !!missing;
  }

  private async explainFailedLoad(): Promise<void> {
    if (!this.isShown()) return;
    if (++this.failedLoads >= LOADS_BEFORE_LEAVING) return this.leaveAfter(REQUEST_FAILED_MODAL);
    await this.modals.open(REQUEST_FAILED_RETRY_MODAL, { backdropDismiss: false });
    this.held.reload();
  }

  private async leaveAfter(message: ModalOptions, page: string = RouteConstants.HOME): Promise<void> {
    await this.modals.open(message, { backdropDismiss: false });
    this.showCards();
    await this.navigation.navigateRoot(`/${page}`, { replaceUrl: true });
  }
}
