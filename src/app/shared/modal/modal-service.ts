import { inject, Injector, Service, type Type } from '@angular/core';
import { Router } from '@angular/router';
import { PRIVATE_CLASS } from '@app/core/analytics/private-directive';
import { AuthService } from '@app/core/auth/auth-service';
import { StorageService } from '@app/core/phone/storage-service';
import { SessionEnd } from '@app/core/session/session-end';
import { preferBankTexts } from './bank-texts';
import { MessageQueue } from './message-queue';
import type { ModalOptions, ModalResultRole } from './modal-options';
import { spokenName } from './spoken-name';

interface ModalFrame {
  /** Style classes of the sheet. */
  cssClass?: string;
  /** Whether a tap beside the modal closes it. */
  backdropDismiss?: boolean;
  /** Lets the opening page close the modal: `abort()` does it. */
  signal?: AbortSignal;
  /** Runs as soon as something closes the modal, before it is out of sight. */
  closing?: () => void;
}

/** Opens modals. All of them close with the customer's session. */
@Service()
export class ModalService {
  private readonly injector = inject(Injector);
  private readonly queue = inject(MessageQueue);
  private readonly auth = inject(AuthService);
  private readonly router = inject(Router);
  private readonly sessionEnd = inject(SessionEnd);
  private readonly storage = inject(StorageService);
  /** Features' own modals, each with what closes it. */
  private readonly shown = new Map<Type<unknown>, AbortController>();

  /**
   * Opens the generic modal. Resolves when it has closed, with the button that closed it. One message shows at a time:
   * the next waits for it. A countdown does not wait.
   */
  open(options: ModalOptions, frame?: ModalFrame): Promise<ModalResultRole> {
    const load = () => import('./dialogs').then((loaded) => loaded.GenericModalComponent);
    const present = async (leave?: () => void) => {
      const shown = await preferBankTexts(options, this.storage);
      const label = spokenName(shown.title, shown.message, shown.messageSecondary);
      const closing = () => {
        frame?.closing?.();
        leave?.();
      };
      // The label lies outside of what the dialog itself could mark.
      const cssClass = `${frame?.cssClass ?? 'form-modal'} ${PRIVATE_CLASS}`;
      return this.present<ModalResultRole>(load, label, { options: shown }, { ...frame, cssClass, closing });
    };
    return options.dynamicSource
      ? present()
      : this.queue.show(`${options.title} ${options.message}`, present);
  }

  /**
   * Opens a modal of a feature's own. Resolves when it has closed, with what it was dismissed with. Of each kind there
   * is one at a time: a double tap opens no second.
   */
  async show<Result>(
    component: Type<unknown>,
    label: string,
    componentProps: Record<string, unknown>,
    frame?: Omit<ModalFrame, 'signal'>,
  ): Promise<Result | undefined> {
    if (this.shown.has(component)) return undefined;
    const closer = new AbortController();
    this.shown.set(component, closer);
    try {
      const { signal } = closer;
      return await this.present<Result>(async () => component, label, componentProps, { ...frame, signal });
    } finally {
      this.shown.delete(component);
    }
  }

  /** Closes the features' own modals. Messages stay: nobody has read them yet. */
  closeShown(): void {
    this.shown.forEach((closer) => closer.abort());
  }

  /** Closes the modal that lies on top, if any, unless it is of the style class `spared`. */
  async closeTop(spared: string): Promise<void> {
    const { ModalController } = await import('./dialogs');
    const top = await this.injector.get(ModalController).getTop();
    if (top && !top.classList.contains(spared)) await top.dismiss();
  }

  private async present<Result>(
    load: () => Promise<Type<unknown>>,
    label: string,
    componentProps: Record<string, unknown>,
    { cssClass = 'form-modal', backdropDismiss = true, signal, closing }: ModalFrame = {},
  ): Promise<Result | undefined> {
    // What fails because the session has ended is no news.
    if (this.router.url.startsWith('/home') && !this.auth.currentToken) return undefined;

    let modal: HTMLIonModalElement | undefined;
    let unwanted = signal?.aborted ?? false;
    const close = () => {
      unwanted = true;
      void modal?.dismiss();
    };
    const sessionEnd = this.sessionEnd.ended.subscribe(close);
    signal?.addEventListener('abort', close);
    try {
      const { ModalController } = await import('./dialogs');
      modal = await this.injector.get(ModalController).create({
        component: await load(),
        componentProps,
        cssClass,
        backdropDismiss,
        htmlAttributes: { 'aria-label': label },
      });
      if (unwanted) {
        modal.remove();
        return undefined;
      }
      void modal.onWillDismiss().then(closing);
      await modal.present();
      return (await modal.onDidDismiss<Result>()).data;
    } finally {
      sessionEnd.unsubscribe();
    }
  }
}
