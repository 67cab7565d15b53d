import { HomeLoanEvents } from '@app/core/analytics/events/home-loan-events';
import { LoanAnalyticsEvents, type LoanEventParams } from '@app/core/analytics/events/loan-analytics-events';

const { BTN_CLICK_EVENT, FUNCTIONAL_ERROR_EVENT, POP_UP_EVENT, VIRTUAL_PAGE_EVENT } = LoanAnalyticsEvents;

type Moment =
  | 'openedAtTransfer'
  | 'openedAtAuthorization'
  | 'transferTypeChosen'
  | 'scheduleOpened'
  | 'scheduleClosed'
  | 'methodChosen'
  | 'approved'
  | 'failed'
  | 'cancelled';

type Events = Partial<Record<Moment, [kind: string, event: LoanEventParams][]>>;

const step = 'step tipo de transferencia';
/** The other bank is named once the customer has settled on a way there. */
const transfer = { step, step_part: null, destination_bank: '' };
const hours = { step, type: undefined, destination_bank: undefined };
const authorization = {
  product: 'autorizacion',
  step: 'step seleccion metodo autorizacion',
  step_part: null,
};

const common: Events = {
  approved: [[BTN_CLICK_EVENT, HomeLoanEvents.HOME_LOANS_S5_BTN_AUTORIZAR_SMS]],
  failed: [
    [FUNCTIONAL_ERROR_EVENT, { ...HomeLoanEvents.HOME_LOANS_S5_ERROR_POPUP, step_error: 'error-inesperado' }],
  ],
};

/** What analytics hears of a disbursement, in the words of each loan. Without a product, the customer's choice is one. */
export const disbursementEvents: Record<'Kwanta' | 'Tiramo', Events> = {
  Kwanta: {
    ...common,
    openedAtTransfer: [[VIRTUAL_PAGE_EVENT, HomeLoanEvents.HOME_LOANS_S4_LOAD]],
    openedAtAuthorization: [[VIRTUAL_PAGE_EVENT, HomeLoanEvents.HOME_LOANS_S4_LOAD]],
    transferTypeChosen: [[VIRTUAL_PAGE_EVENT, HomeLoanEvents.HOME_LOANS_S5_LOAD_KELVO]],
    scheduleOpened: [
      [VIRTUAL_PAGE_EVENT, { ...HomeLoanEvents.HOME_LOANS_TRANSFER_TYPE, product: 'revisa los horarios' }],
    ],
    methodChosen: [
      [BTN_CLICK_EVENT, HomeLoanEvents.HOME_LOANS_S5_BTN_AUTH],
      [VIRTUAL_PAGE_EVENT, HomeLoanEvents.HOME_LOANS_S5_LOAD_KELVO],
    ],
    cancelled: [
      [
        BTN_CLICK_EVENT,
        { ...HomeLoanEvents.HOME_LOANS_S4_S5_BTN_CANCELAR, step: HomeLoanEvents.HOME_LOANS_S4_LOAD.step },
      ],
    ],
  },
  Tiramo: {
    ...common,
    openedAtTransfer: [[VIRTUAL_PAGE_EVENT, { ...transfer, product: 'tipo transferencia' }]],
    openedAtAuthorization: [[VIRTUAL_PAGE_EVENT, authorization]],
    transferTypeChosen: [
      [BTN_CLICK_EVENT, transfer],
      [VIRTUAL_PAGE_EVENT, authorization],
    ],
    scheduleOpened: [
      [BTN_CLICK_EVENT, { ...transfer, product: 'revisa los horarios' }],
      [POP_UP_EVENT, { ...hours, product: 'horario de transferencia' }],
    ],
    scheduleClosed: [[POP_UP_EVENT, { ...hours, product: 'entendido', action: 'click' }]],
    methodChosen: [[BTN_CLICK_EVENT, HomeLoanEvents.HOME_LOANS_S5_BTN_AUTH]],
  },
};
