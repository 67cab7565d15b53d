import { inject, Service } from '@angular/core';
import { Router } from '@angular/router';
import { PRIVATE_CLASS } from '@app/core/analytics/private-directive';
import { HttpErrorConstants } from '@app/core/http/http-error-constants';
import { MessageQueue } from '@app/shared/modal/message-queue';
import { ModalService } from '@app/shared/modal/modal-service';
import { spokenName } from '@app/shared/modal/spoken-name';
import type { AlertAnswer } from './alert-component';

interface ErrorAlert {
  header?: string;
  subHeader?: string;
  hideExit?: boolean;
  hideRetry?: boolean;
  /** What "Reintentar" does at once, where that opens a window. */
  retry?: () => void;
}

/** The system's alerts: a failure that may be tried again, and a plain message. */
@Service()
export class AlertService {
  private readonly modals = inject(ModalService);
  private readonly router = inject(Router);
  private readonly queue = inject(MessageQueue);

  /**
   * Reports a failure, as long as the app is still at `url`, the calling page's address. Resolves when the alert has
   * closed: true for "Reintentar", false for "Salir", nothing for a tap beside it or when no alert was shown.
   */
  openErrorAlert(
    url: string,
    { header, subHeader, hideExit, hideRetry, retry }: ErrorAlert = {},
  ): Promise<boolean | undefined> {
    const answers: AlertAnswer[] = [];
    if (!hideExit) answers.push({ text: 'Salir', value: false });
    if (!hideRetry) answers.push({ text: 'Reintentar', value: true, act: retry });
    return this.show(
      {
        header: header || HttpErrorConstants.ERROR_TITLE,
        message: subHeader || HttpErrorConstants.SERVICE_ERROR_TEXT,
        answers,
      },
      url,
    );
  }

  async simpleMessageError(header: string, message: string, buttonText = 'Cerrar'): Promise<void> {
    await this.show({ header, message, answers: [{ text: buttonText }] });
  }

  private show(
    texts: { header: string; message: string; answers: AlertAnswer[] },
    url = this.router.url,
  ): Promise<boolean | undefined> {
    return this.queue.show(`${texts.header} ${texts.message}`, async (closing) => {
      const { AlertComponent } = await import('@app/shared/modal/dialogs');
      if (this.router.url !== url) return undefined;
      return this.modals.show<boolean>(AlertComponent, spokenName(texts.header, texts.message), texts, {
        cssClass: `system-alert ${PRIVATE_CLASS}`,
        closing,
      });
    });
  }
}
