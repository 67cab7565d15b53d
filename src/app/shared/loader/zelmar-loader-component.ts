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
import type { AnimationItem } from 'lottie-web';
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
  /** From the moment when a long wait is first seen. */
  private player?: Promise<AnimationItem | undefined>;

  constructor() {
    const { nativeElement } = inject<ElementRef<HTMLElement>>(ElementRef);
    afterNextRender(() => {
      if (matchMedia('(prefers-reduced-motion: reduce)').matches) return;
      // What the customer waited for may hide it, and so may the next page: nobody sees it play there.
      const sight = new IntersectionObserver((changes) => void this.toggle(changes.at(-1)!.isIntersecting));
      const longWait = setTimeout(() => sight.observe(nativeElement), PATIENCE_MS);
      this.destroyRef.onDestroy(() => {
        clearTimeout(longWait);
        sight.disconnect();
      });
    });
  }

  private async toggle(isSeen: boolean): Promise<void> {
    // Without the player the mark stands still.
    if (isSeen) this.player ??= this.load().catch(() => undefined);
    const player = await this.player;
    if (isSeen) player?.play();
    else player?.pause();
  }

  private async load(): Promise<AnimationItem | undefined> {
    const { default: lottie } = await import('lottie-web/build/player/lottie_light');
    if (this.destroyRef.destroyed) return undefined;
    const player = lottie.loadAnimation({ container: this.stage().nativeElement, ...animation });
    this.destroyRef.onDestroy(() => player.destroy());
    await new Promise<void>((drawn) => player.addEventListener('DOMLoaded', () => drawn()));
    this.playing.set(true);
    return player;
  }
}
