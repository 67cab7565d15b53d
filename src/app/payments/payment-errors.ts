import { HomeRoutes, RouteConstants } from '@app/core/constants/route-constants';
import type { PaymentExecutionResult } from '@app/core/data/payment-results';
import { answerRefusal } from '@app/core/http/refusal';
import {
  INCORRECT_DATA_MODAL,
  RECAPTCHA_ERROR_MODAL,
  WEB_TIME_EXPIRED_MODAL,
} from '@app/shared/modal/messages';
import { callCentreNumber } from '@app/shared/modal/messages/bank-contacts';
import type { ModalOptions } from '@app/shared/modal/modal-options';

/** Why a payment by card failed, and where each button leads. Texts are HTML. */
export interface PaymentErrorModalContent {
  title: string;
  message: string;
  primaryButton: string;
  /** Without one, the button only closes the message. */
  route?: string;
  secondaryButton?: string;
  secondaryRoute?: string;
}

const toHome = { primaryButton: 'Ir a inicio', route: RouteConstants.HOME };
const toDebts = { primaryButton: 'Aceptar', route: HomeRoutes.PAYMENTS };

/** Somebody on the way had trouble, or was asked twice: the money may have been taken. */
const BREAKDOWNS = [183, 666, 904, 909, 910, 947];
const SILENT_ISSUERS = [264, 912, 913];

const denied = (message: string) => ({ title: 'Operación Denegada', message, ...toHome });

const contents: [codes: number[], content: PaymentErrorModalContent][] = [
  [
    [
      111, 119, 192, 199, 401, 402, 404, 405, 406, 407, 414, 415, 416, 417, 418, 419, 421, 424, 619, 668, 672,
      673, 674, 678, 683, 684, 685, 940, 941, 942, 945,
    ],
    denied(`Te invitamos a comunicarte con nosotros <br> a través de ViduveZiri <b>${callCentreNumber}.</b>`),
  ],
  [
    [190],
    denied(
      'Recuerda activar la opción de “Compras por Internet” de la tarjeta de débito con la que realizas el pago.',
    ),
  ],
  [
    [191],
    denied(
      'Por favor, ingresa nuevamente. Si el problema persiste, contacta al banco de tu tarjeta de débito.',
    ),
  ],
  [
    [121],
    denied(
      'Superaste el límite de consumo de la tarjeta de débito. Si el problema persiste, contacta al banco de tu tarjeta de débito.',
    ),
  ],
  [
    [670],
    {
      title: 'Lo sentimos',
      message:
        'No ha sido posible efectuar la operación. Si el problema persiste, contacta al banco de tu tarjeta de débito.',
      ...toDebts,
      primaryButton: 'Cerrar',
    },
  ],
  [
    [410],
    {
      title: 'Vuelve a intentarlo',
      message: 'No olvides ingresar el CVV de la tarjeta de débito',
      ...toDebts,
      primaryButton: 'Ir a inicio',
    },
  ],
  [
    [102, 107, 108, 202, 290, 306, 403, 408, 409, 411, 412, 413, 916, 928, 948, 949],
    {
      title: 'Operación denegada',
      message:
        'Verifica que los datos ingresados de tu tarjeta de débito sean correctos. Si el problema persiste, contacta al banco de tu tarjeta de débito',
      ...toDebts,
    },
  ],
  [[682], { title: '', message: 'El tiempo para realizar el pago ha expirado', ...toDebts }],
  [
    BREAKDOWNS,
    {
      title: '',
      message:
        'Ofrecemos disculpas. En este momento tenemos problemas en la comunicación. Por favor, intenta en unos minutos',
      ...toHome,
      primaryButton: 'Cerrar',
    },
  ],
  [
    [423, 667],
    { title: '', message: 'Se canceló el proceso de pago. Por favor, ingresa nuevamente', ...toDebts },
  ],
  [[420], { title: '', message: 'La tarjeta para realizar el pago debe ser débito', ...toDebts }],
  [
    [101, 201, 226],
    {
      title: '',
      message: 'La tarjeta de débito se encuentra vencida o la fecha de vencimiento ingresada es incorrecta',
      ...toDebts,
    },
  ],
  [
    [104, 110, 204, 207],
    {
      title: 'Operación no permitida para esta tarjeta',
      message:
        'Verifica que los datos de la tarjeta de débito con la que estás realizando el pago sean correctos e intenta de nuevo.  Si el problema persiste contacta al banco de tu tarjeta de débito.',
      ...toHome,
      primaryButton: 'Aceptar',
    },
  ],
  [
    [116],
    {
      title: '',
      message: 'La tarjeta de débito ingresada no tiene fondos suficientes para realizar el pago',
      ...toDebts,
      primaryButton: 'Ingresar otra tarjeta',
      secondaryButton: 'Ir a Inicio',
      secondaryRoute: RouteConstants.HOME,
    },
  ],
  [
    [129],
    {
      title: 'Código de seguridad inválido',
      message:
        'Verifica e intenta de nuevo. Si el problema persiste, contacta al banco emisor de tu tarjeta de débito',
      ...toDebts,
    },
  ],
  [
    [181, 182],
    {
      title: 'Tarjeta con restricciones de crédito',
      message:
        'Verifica que tu tarjeta de débito con la que estás realizando el pago tenga saldo suficiente o valida los datos ingresados. Si el problema persiste, contacta al banco de tu tarjeta de débito.',
      ...toDebts,
    },
  ],
  [
    [208, 209, 263],
    { title: '', message: 'La tarjeta de débito ingresada se encuentra bloqueada', ...toHome },
  ],
  [
    [118, 180],
    {
      title: 'Tarjeta inválida',
      message:
        'Verifica que los datos de tu tarjeta de débito con la que estás realizando el pago estén correctos y que se encuentre activa para compras por internet. Si el problema persiste contacta al banco de tu tarjeta de débito.',
      ...toHome,
    },
  ],
  [
    SILENT_ISSUERS,
    {
      title: 'Riraz emisor no disponible',
      message:
        'Verifica que tu tarjeta de débito con la que estás realizando el pago se encuentre activa para compras por internet. Si el problema persiste, contacta al banco de tu tarjeta de débito.',
      ...toHome,
    },
  ],
];

/** By the code with which the processor, or the bank, refuses a payment. */
export const PaymentErrorCodes: Partial<Record<string, PaymentErrorModalContent>> = Object.fromEntries(
  contents.flatMap(([codes, content]) => codes.map((code) => [code, content])),
);

/** Why the bank does not prepare the payment of a loan, by its code. */
export const preparationRefusals: Partial<Record<number, ModalOptions>> = {
  1: RECAPTCHA_ERROR_MODAL,
  2: WEB_TIME_EXPIRED_MODAL,
  28: INCORRECT_DATA_MODAL,
};

const reasons = Object.keys(PaymentErrorCodes).filter(
  (code) => ![...BREAKDOWNS, ...SILENT_ISSUERS].includes(Number(code)),
);

/** For the call that pays. One that failed for any other reason may have taken the money. */
export function answerPaymentRefusal(failure: unknown): PaymentExecutionResult {
  return answerRefusal(failure, reasons);
}
