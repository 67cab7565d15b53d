import {
  afterNextRender,
  Component,
  DestroyRef,
  ElementRef,
  inject,
  input,
  signal,
  viewChild,
} from '@angular/core';
import { UiConstants } from '@app/core/constants/ui-constants';
import { BrandMarkComponent } from '@app/shared/brand/brand-mark-component';

const { animation, big, small } = UiConstants.LoadingSpinnerConfig;

/** Most waits are over by then. The player would only make them longer. */
const PATIENCE_MS = 1000;

/** The wait of a whole page: the bank's mark, which begins to fold itself when the wait gets long. */
@Component({
  selector: 'app-zelmar-loader',
  imports: [BrandMarkComponent],
  host: { role: 'status', 'aria-label': 'Cargando', '[style]': 'size() === "big" ? big : small' },
  template: `
    @if (!playing()) {
      <app-brand-mark />
    }
    <div #stage></div>
  `,
  styles: `
    :host {
      display: grid;
      place-items: center;
      margin: auto;
      color: var(--color-primary);
    }
    app-brand-mark {
      width: 81%;
    }
    div {
      width: 100%;
    }
  `,
})
export class ZelmarLoaderComponent {
  readonly size = input<'small' | 'big'>('small');

  protected readonly big = big;
  protected readonly small = small;
  protected readonly playing = signal(false);

  private readonly stage = viewChild.required<ElementRef<HTMLElement>>('stage');
  private readonly destroyRef = inject(DestroyRef);

  constructor() {
    afterNextRender(() => {
      if (matchMedia('(prefers-reduced-motion: reduce)').matches) return;
      const longWait = setTimeout(() => {
        this.play().catch(() => {
          // Without the player the mark stands still.
        });
      }, PATIENCE_MS);
      this.destroyRef.onDestroy(() => clearTimeout(longWait));
    });
  }

  private async play(): Promise<void> {
    const { default: lottie } = await import('lottie-web/build/player/lottie_light');
    if (this.destroyRef.destroyed) return;
    const player = lottie.loadAnimation({ container: this.stage().nativeElement, ...animation });
    player.addEventListener('DOMLoaded', () => this.playing.set(true));
    this.destroyRef.onDestroy(() => player.destroy());
  }
}
