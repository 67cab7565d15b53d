import { booleanAttribute, Component, computed, effect, input, linkedSignal, output } from '@angular/core';

const LAST_SECONDS = 10;

/** The seconds left, counted by the clock: a phone that slept does not get more of them. */
@Component({
  selector: 'app-countdown',
  host: { '[class.ending]': 'left() <= LAST_SECONDS' },
  template: '{{ text() }}',
  styles: `
    :host {
      color: var(--color-ink);
      font-weight: 600;
      font-variant-numeric: tabular-nums;
    }
    :host(.ending) {
      color: var(--color-error-text);
    }
  `,
})
export class CountdownComponent {
  readonly seconds = input.required<number>();
  /** Writes minutes and seconds: 01:00. */
  readonly asClock = input(false, { transform: booleanAttribute });
  /** Writes minutes and seconds with their unit: 15:00 min, 0:59 seg. */
  readonly withUnit = input(false, { transform: booleanAttribute });
  /** The last ten seconds begin. */
  readonly ending = output<void>();
  readonly finished = output<void>();

  protected readonly LAST_SECONDS = LAST_SECONDS;
  protected readonly left = linkedSignal(() => this.seconds());
  protected readonly text = computed(() => {
    const [minutes, seconds] = [Math.floor(this.left() / 60), twoDigits(this.left() % 60)];
    if (this.withUnit()) return `${minutes}:${seconds} ${minutes ? 'min' : 'seg'}`;
    return this.asClock() ? `${twoDigits(minutes)}:${seconds}` : this.left();
  });

  constructor() {
    effect((onCleanup) => {
      let end = Date.now() + this.seconds() * 1000;
      const timer = setInterval(() => {
        const before = this.left();
        // A clock that is set back gives no more time either.
        end = Math.min(end, Date.now() + before * 1000);
        this.left.set(Math.max(0, Math.round((end - Date.now()) / 1000)));
        if (before > LAST_SECONDS && this.left() <= LAST_SECONDS) this.ending.emit();
        if (this.left()) return;
        clearInterval(timer);
        this.finished.emit();
      }, 1000);
      onCleanup(() => clearInterval(timer));
    });
  }
}

function twoDigits(value: number): string {
  return String(value).padStart(2, '0');
}
