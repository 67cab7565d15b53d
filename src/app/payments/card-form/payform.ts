import { loadWidgetScript } from '@app/authorization/widget/widget-script';
import { Environment } from '@app/core/environment/environment';

const { ENDPOINT_CSS, ENDPOINT_JS } = Environment.PAYMENTS_CONFIG;

export interface FieldError {
  code: string;
  message: string;
}

export interface PayformField {
  /** Tells what is wrong with the field, or nothing. */
  on(event: 'change', listener: (errors: FieldError[]) => void): void;
  /** Tells the first digits of a card's number: they name its bank, and whether it is a credit card. */
  on(event: 'bin', listener: (bin: string) => void): void;
}

/** The card processor's form. Its fields lie in the app's page, but what is typed there reaches the processor alone. */
export interface Payform {
  setConfiguration(session: object): void;
  createElement(kind: string, options: object, elementId: string): Promise<PayformField>;
  createToken(fields: Promise<PayformField>[], owner: object): Promise<{ transactionToken: string }>;
}

export function loadPayform(): Promise<Payform> {
  if (!document.querySelector(`link[href="${ENDPOINT_CSS}"]`)) {
    document.head.append(
      Object.assign(document.createElement('link'), { rel: 'stylesheet', href: ENDPOINT_CSS }),
    );
  }
  return loadWidgetScript(ENDPOINT_JS, 'payform');
}
