import { inject, Service } from '@angular/core';
import type { ModalResultRole } from '@app/shared/modal/modal-options';
import { ModalService } from '@app/shared/modal/modal-service';

export interface CustomAlertContent {
  /** Class of the picture above the title. */
  icon?: string;
  title: string;
  message: string;
}

interface Answers {
  primary?: string;
  secondary?: string;
}

/** Kelvo's alerts. Their texts may come from outside: they are shown as they are, never as markup. */
@Service()
export class CustomAlertsService {
  private readonly modals = inject(ModalService);

  /** Resolves with the pressed button: only the buttons close the alert, or `signal`. */
  promptForCustomAction(
    { icon = '', title, message }: CustomAlertContent,
    { primary = 'Aceptar', secondary }: Answers = {},
    signal?: AbortSignal,
  ): Promise<ModalResultRole> {
    return this.modals.open(
      {
        icon,
        title: escapeMarkup(title),
        message: escapeMarkup(message),
        primaryButtonText: primary,
        secondaryButtonText: secondary,
        showCloseButton: false,
      },
      { cssClass: 'form-modal small', backdropDismiss: false, signal },
    );
  }
}

function escapeMarkup(text: string): string {
  return text.replace(/&/g, '&amp;').replace(/</g, '&lt;');
}
