import { Environment } from '@app/core/environment/environment';
import { loadWidgetScript } from './widget-script';

interface OnboardingWidget {
  /** Draws itself into `container`, and calls back with each of its answers. */
  load(
    start: {
      widgetConfig: {
        header: unknown;
        data: string;
        signature: string;
        // eslint-disable-next-line @typescript-eslint/no-explicit-any -- each use knows its own answers
        callback: (answer: any) => void;
      };
    },
    container: HTMLElement,
  ): void;
}

/** The provider's widget that looks at faces and documents. Rejects when its script can't be had. */
export async function loadOnboardingWidget(): Promise<OnboardingWidget> {
  const url = `${Environment.WIDGET_ONB}/bundle.js`;
  const { widget } = await loadWidgetScript<{ widget: OnboardingWidget }>(url, 'WidgetJultra');
  return widget;
}
