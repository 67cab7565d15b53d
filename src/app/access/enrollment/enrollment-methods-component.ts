import { Component, computed, inject, input, output, signal } from '@angular/core';
import type { Applicant, IdentityCheck } from './applicant';
import type { CardKey } from './card-encryption';
import { EnrollmentEvents } from './enrollment-events';
import { EnrollmentScreen } from './enrollment-screen';
import { EnrollmentService } from './enrollment-service';

/** A check that can begin. */
export type ReadyCheck = { at: 'face' | 'sms' } | { at: 'card'; key: CardKey };

const methods: { check: IdentityCheck; icon: string; title: string; note?: string }[] = [
  { check: 'face', icon: 'i-faceid', title: 'Reconocimiento facial' },
  { check: 'sms', icon: 'i-sms', title: 'Código SMS' },
  { check: 'card', icon: 'i-credit-card', title: 'Número de tarjeta', note: 'y Pin de 4 dígitos' },
];

/** The ways in which the applicant can prove who they are. Stays until the chosen one can begin. */
@Component({
  selector: 'app-enrollment-methods',
  template: `
    <h2 class="type-heading">Selecciona tu método de {{ cardOnly() ? 'autorización' : 'autenticación' }}</h2>
    @for (method of offered(); track method.check) {
      <button
        type="button"
        class="card"
        [disabled]="preparing()"
        [attr.aria-busy]="preparing() === method.check || null"
        (click)="choose(method.check)"
      >
        <span [class]="preparing() === method.check ? 'ring' : method.icon"></span>
        <span class="type-heading">
          {{ method.title }}
          @if (method.note) {
            <small>{{ method.note }}</small>
          }
        </span>
        <span class="i-caret-right"></span>
      </button>
    }
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
      gap: var(--space-2);
    }
    h2 {
      margin-bottom: var(--space-2);
    }
    button {
      --icon-size: 32px;

      display: grid;
      grid-template-columns: auto minmax(0, 1fr) auto;
      align-items: center;
      gap: var(--space-4);
      min-height: 88px;
      hyphens: auto;
    }
    button:disabled {
      opacity: 0.5;
      cursor: default;
    }
    small {
      display: block;
      color: var(--color-text);
      font: var(--type-control);
      font-weight: 500;
      letter-spacing: 0;
    }
    .ring {
      width: 22px;
      height: 22px;
      margin: 2px;
      border: 3px solid var(--color-primary);
      border-right-color: transparent;
      border-radius: 50%;
      animation: turn 0.8s linear infinite;
    }
    .i-caret-right {
      --icon-size: 24px;
    }
  `,
})
export class EnrollmentMethodsComponent {
  private readonly enrollment = inject(EnrollmentService);
  private readonly events = inject(EnrollmentEvents);
  private readonly screen = new EnrollmentScreen();

  readonly applicant = input.required<Applicant>();
  readonly cardOnly = input(false);
  readonly ready = output<ReadyCheck>();

  protected readonly offered = computed(() => {
    const checks = this.cardOnly() ? ['card'] : this.applicant().checks;
    return methods.filter(({ check }) => checks.includes(check));
  });
  protected readonly preparing = signal<IdentityCheck | undefined>(undefined);

  protected async choose(check: IdentityCheck): Promise<void> {
    // A second tap can be faster than the rendering.
    if (this.preparing()) return;
    this.preparing.set(check);
    try {
      this.ready.emit(await this.screen.wait(this.prepare(check)));
    } catch (failure) {
      void this.screen.tellOfFailure(failure);
    } finally {
      this.preparing.set(undefined);
    }
  }

  private async prepare(check: IdentityCheck): Promise<ReadyCheck> {
    switch (check) {
      case 'face':
        this.events.authMethod = 'face id';
        this.events.push('CREATE_BOTTON_BIOMETRIA');
        return { at: check };
      case 'sms':
        this.events.authMethod = 'codigo sms';
        this.events.push('CREATE_BOTTON_SMS');
        await this.enrollment.sendOTP(this.applicant());
        return { at: check };
      case 'card':
        this.events.push('CREATE_BOTTON_PINPAN');
        return { at: check, key: await this.enrollment.getNewPublicKey(this.applicant()) };
    }
  }
}
