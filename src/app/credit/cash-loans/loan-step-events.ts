import { HomeLoanEvents } from '@app/core/analytics/events/home-loan-events';
import type { LoanEventParams } from '@app/core/analytics/events/loan-analytics-events';

const { HOME_LOANS_BTN_CANCELAR_CUOTA, HOME_LOANS_BTN_CONTINUAR_CUOTA, HOME_LOANS_S3_BTN_CONTINUAR } =
  HomeLoanEvents;

type Buttons = Record<'accept' | 'cancel', LoanEventParams>;

/** What analytics hears of the buttons below a simulator's last two steps, in the words of each loan. */
export const loanStepEvents: Record<'Kwanta' | 'Tiramo', Record<'plan' | 'destination', Buttons>> = {
  Kwanta: {
    plan: { accept: HOME_LOANS_BTN_CONTINUAR_CUOTA, cancel: HOME_LOANS_BTN_CANCELAR_CUOTA },
    destination: {
      accept: HOME_LOANS_S3_BTN_CONTINUAR,
      cancel: {
        ...HOME_LOANS_BTN_CANCELAR_CUOTA,
        step: HOME_LOANS_S3_BTN_CONTINUAR.step,
        step_part: 'abrir cuenta ahorro simple',
      },
    },
  },
  Tiramo: {
    plan: nameButtons('step confirmar tiramo'),
    destination: nameButtons('step seleccion cuenta destino'),
  },
};

function nameButtons(step: string): Buttons {
  return { accept: { product: 'continuar', step }, cancel: { product: 'cancelar', step } };
}
