import type { ProductDebtFlow } from '@app/core/data/loan-payment-service';
import type { ModalOptions } from '@app/shared/modal/modal-options';

const names: Record<ProductDebtFlow, string> = { AC: 'adelanto de cuotas', PT: 'pago total' };

export const ADVANCE_INFORMATION: ModalOptions = {
  title: 'Adelanto de cuotas',
  message:
    'Los pagos realizados por adelanto de cuotas los visualizarás en la fecha de vencimiento de las mismas.',
  icon: '',
  primaryButtonText: 'Aceptar',
};

export function pendingInstalments(flow: ProductDebtFlow): ModalOptions {
  return {
    title: 'Tiene cuotas pendientes',
    message: `Para efectuar un ${names[flow]} primero debe pagar la cuota pendiente.`,
    icon: 'i-alert',
    primaryButtonText: 'Entendido',
  };
}

export function accountNeeded(flow: ProductDebtFlow): ModalOptions {
  return {
    title: 'Paga con tu Cuenta Riraz Zelmar',
    message: `Un ${names[flow]} solo puede ser pagado con una Cuenta de Ahorro Riraz Zelmar.`,
    icon: 'i-up-down-arrow',
    primaryButtonText: 'Abrir Cuenta de Ahorro',
  };
}

export const BALANCE_NEEDED: ModalOptions = {
  title: 'Añade saldo a tu Cuenta Riraz Zelmar',
  message: 'Tus cuentas de ahorro no tienen el saldo necesario para realizar el pago.',
  icon: 'i-alert',
  primaryButtonText: 'Aceptar',
};
