import { Environment } from '@app/core/environment/environment';
import { loadWidgetScript } from './widget-script';

/** What the widget reports, as often as it likes. */
export interface WidgetResult {
  /** A `WidgetResultCode`; anything else is a failure of the widget itself. */
  status: string;
  /** A `WidgetStatus`. */
  message: string;
  /** Names the approved transaction to the bank. */
  details?: { uuidTransaction: string; uuid?: string };
  /** The provider's code for a failure. */
  code?: string | number;
}

interface AuthorizationWidget {
  load(
    start: { header: string; data: string; signature: string; callback: (result: WidgetResult) => void },
    container: HTMLElement,
  ): void;
}

/** The provider's widget in which customers approve operations. Rejects when its script can't be had. */
export async function loadAuthorizationWidget(): Promise<AuthorizationWidget> {
  const url = `${Environment.WIDGET_AUTH_V3}/bundle.js`;
  const { widget } = await loadWidgetScript<{ widget: AuthorizationWidget }>(url, 'authWidget');
  return widget;
}
