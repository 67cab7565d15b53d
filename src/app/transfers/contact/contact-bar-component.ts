import { booleanAttribute, Component, inject, input, output, signal } from '@angular/core';
import { getChatLink } from '@app/core/cloud/emergency-contacts';
import { FirebaseService } from '@app/core/cloud/firebase-service';
import { GenericBottomSheetControlComponent } from '@app/shared/step-flow/generic-bottom-sheet-control-component';

/** The buttons that end a step, and the way to a chat with the bank, while it has a number for that. */
@Component({
  selector: 'app-contact-bar',
  imports: [GenericBottomSheetControlComponent],
  template: `
    <app-generic-bottom-sheet-control>
      @if (chat(); as address) {
        <a class="link i-whatsapp" [href]="address">¿Tienes dudas? Hablemos</a>
      }
      @if (canGoBack()) {
        <button type="button" class="brand-button secondary" [disabled]="busy()" (click)="left.emit()">
          Volver
        </button>
      }
      <ng-content />
    </app-generic-bottom-sheet-control>
  `,
  styles: `
    :host {
      display: contents;
    }
    .link {
      align-self: center;
    }
    /* The header of phones has an arrow. */
    @media (max-width: 768px) {
      .secondary {
        display: none;
      }
    }
    /* Beside the buttons, which would squeeze it, it has room for one line; large text takes more. */
    @media (min-width: 482px) {
      .link {
        flex-shrink: 0;
        max-width: 45%;
      }
    }
    @media (min-width: 769px) {
      .link {
        margin-right: auto;
      }
    }
  `,
})
export class ContactBarComponent {
  readonly canGoBack = input(false, { transform: booleanAttribute });
  readonly busy = input(false);
  readonly left = output<void>();

  protected readonly chat = signal<string | null>(null);

  constructor() {
    void inject(FirebaseService)
      .getEmergencyContacts()
      .then((contacts) => this.chat.set(getChatLink(contacts)));
  }
}
