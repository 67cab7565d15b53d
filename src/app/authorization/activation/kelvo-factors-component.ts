import { Component, computed, inject, output, resource } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { KelvoActivationEvents, tapOn } from '@app/core/analytics/events/kelvo-activation-events';
import { GoogleAnalyticsService } from '@app/core/analytics/google-analytics-service';
import { AppConstants } from '@app/core/constants/app-constants';
import { DigitalAuthConstants } from '@app/core/constants/digital-auth-constants';
import { appResumed } from '@app/core/phone/app-lifecycle';
import { BiometricService } from '@app/core/phone/biometric-service';
import { isNativePlatform } from '@app/core/phone/platform';
import { ModalService } from '@app/shared/modal/modal-service';

const { KelvoFactorKeys, KelvoFactorTitles } = DigitalAuthConstants;
const { SELECT_METHODS, SELECT_METHODS_BTN, FACEID_MODAL, FACEID_MODAL_BTN, FINGER_MODAL, FINGER_MODAL_BTN } =
  KelvoActivationEvents;

/** By what the customer will approve transactions on this phone. */
@Component({
  selector: 'app-kelvo-factors',
  template: `
    <h1 class="type-title">¡Paso final!<br />Selecciona tu método de seguridad</h1>
    <p>Lo utilizarás para autorizar tus transacciones</p>
    <div class="choices">
      @for (factor of factors(); track factor.title) {
        <button
          type="button"
          class="card"
          [class]="factor.icon"
          [disabled]="!factor.kind"
          (click)="selectFactor(factor.kind!)"
        >
          {{ factor.title }}
        </button>
      }
    </div>
    @if (hardware.value() === 'BIOMETRIC_NOT_ENROLLED') {
      <p class="notice i-info-purple">
        <span>
          El método
          @if (isIos) {
            <b>Face ID</b> o
          }
          <b>Huella digital</b> se <b>encuentra deshabilitado, actívalo</b> en la sección de
          <b>configuración</b> de tu telefono.
        </span>
      </p>
    }
  `,
  styleUrl: './activation-step.scss',
})
export class KelvoFactorsComponent {
  private readonly analytics = inject(GoogleAnalyticsService);
  private readonly biometrics = inject(BiometricService);
  private readonly modals = inject(ModalService);

  /** One of `KelvoFactorKeys`. */
  readonly chosen = output<string>();

  protected readonly isIos = isNativePlatform('ios');
  protected readonly hardware = resource({ loader: () => this.biometrics.availableHardwareKelvo() });
  /** Without a `kind`, the phone has it but can't use it now. */
  protected readonly factors = computed(() => {
    const found = this.hardware.hasValue() ? this.hardware.value() : undefined;
    const face = found === 'face' ? found : undefined;
    const finger = found === 'finger' || found === 'biometric' ? found : undefined;
    return [
      ...(this.isIos ? [{ title: KelvoFactorTitles.face, icon: 'i-kelvo-faceid-factor', kind: face }] : []),
      { title: KelvoFactorTitles.finger, icon: 'i-kelvo-fingerprint-factor', kind: finger },
      { title: KelvoFactorTitles.pin, icon: 'i-lock-purple', kind: 'pin' as const },
    ];
  });

  constructor() {
    // The customer may come from the phone's settings, where the notice has sent them.
    appResumed.pipe(takeUntilDestroyed()).subscribe(() => this.hardware.reload());
  }

  protected async selectFactor(kind: 'face' | 'finger' | 'biometric' | 'pin'): Promise<void> {
    const title = KelvoFactorTitles[kind];
    void this.analytics.pushEntry(tapOn(SELECT_METHODS, SELECT_METHODS_BTN, title.toLowerCase()));
    if (kind === 'pin' || (await this.askPermission(kind, title))) this.chosen.emit(KelvoFactorKeys[kind]);
  }

  private async askPermission(kind: 'face' | 'finger' | 'biometric', title: string): Promise<boolean> {
    const [page, button] =
      kind === 'face' ? [FACEID_MODAL, FACEID_MODAL_BTN] : [FINGER_MODAL, FINGER_MODAL_BTN];
    void this.analytics.pushEntry(page);
    const answer = await this.modals.open(
      {
        message: `<b>¿Quieres permitir que Riraz Zelmar<br>use ${title}?</b>`,
        primaryButtonText: 'Dar permiso',
        secondaryButtonText: 'Cancelar',
        icon: kind === 'face' ? 'i-kelvo-faceid-factor' : 'i-kelvo-fingerprint-factor',
      },
      { cssClass: 'form-modal small' },
    );
    if (answer !== AppConstants.MODAL_PRIMARY_PRESSED) return false;
    void this.analytics.pushEntry(tapOn(page, button));
    return true;
  }
}
