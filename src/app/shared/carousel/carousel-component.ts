import {
  afterNextRender,
  Component,
  computed,
  DestroyRef,
  type ElementRef,
  inject,
  input,
  signal,
  viewChild,
  ViewEncapsulation,
} from '@angular/core';
import { PrivateDirective } from '@app/core/analytics/private-directive';
import { FocusInSightDirective } from '@app/shared/focus/focus-in-sight-directive';
import { dragWithMouse } from './drag-with-mouse';

/**
 * A row of slides to push along: a heading, if there is one, and a list item for each slide. Phones keep one slide in
 * the middle, with `--slides-in-view` of them on the screen; the first and the last can stand nearer to the edge, by
 * `--track-margin`. On wide screens a slide has its own width, or `--slide-width`. Between them lies `--slide-gap`.
 */
@Component({
  selector: 'app-carousel',
  imports: [FocusInSightDirective, PrivateDirective],
  templateUrl: './carousel-component.html',
  styleUrl: './carousel-component.scss',
  // The slides belong to the page.
  encapsulation: ViewEncapsulation.None,
})
export class CarouselComponent {
  readonly label = input.required<string>();

  private readonly view = viewChild.required<ElementRef<HTMLElement>>('view');
  private readonly track = viewChild.required<ElementRef<HTMLElement>>('track');

  private readonly current = signal(0);
  /** Which slide stands in the middle, or on a wide screen first. */
  readonly position = this.current.asReadonly();
  private readonly count = signal(0);
  protected readonly dots = computed(() => Array.from({ length: this.count() }, (_, index) => index));
  protected readonly isBeginningSlide = signal(true);
  protected readonly isEndSlide = signal(true);

  /** Tells those who don't see it what an arrow has brought into view. */
  protected readonly arrival = signal('');

  /** The slide to which the arrows are moving: a second tap goes on from there. */
  private goal?: number;
  private width = 0;
  /** The slide at `position`, and how far the row stands from it. */
  private shown?: Element;
  private distance = 0;

  constructor() {
    const destroyed = inject(DestroyRef);
    afterNextRender(() => {
      const observer = new ResizeObserver(() => this.measure());
      observer.observe(this.view().nativeElement);
      observer.observe(this.track().nativeElement);
      destroyed.onDestroy(() => observer.disconnect());
      dragWithMouse(this.view().nativeElement);
    });
  }

  protected measure(): void {
    const view = this.view().nativeElement;
    const isResized = view.clientWidth !== this.width;
    this.width = view.clientWidth;
    if (!this.width) return;

    const slides = Array.from(this.track().nativeElement.children);
    const offsets = this.offsets();
    const place = this.shown ? slides.indexOf(this.shown) : -1;
    // It stays in sight when the phone is turned, when the customer comes back, and when others arrive before it.
    if (place >= 0 && (isResized || place !== this.current())) {
      view.scrollTo({ left: offsets[place] + this.distance, behavior: 'instant' });
    }

    const { scrollLeft, clientWidth, scrollWidth } = view;
    const distances = offsets.map((offset) => Math.abs(scrollLeft - offset));
    const nearest = Math.max(0, distances.indexOf(Math.min(...distances)));
    this.shown = slides[nearest];
    this.distance = scrollLeft - offsets[nearest];
    this.current.set(nearest);
    this.count.set(slides.length);
    this.isBeginningSlide.set(scrollLeft < 1);
    this.isEndSlide.set(scrollLeft + clientWidth > scrollWidth - 1);

    // Before version 26.2, Safari doesn't tell the end of a movement. The last slides can't come as far as the first.
    const end = Math.min(offsets[this.goal ?? nearest], scrollWidth - clientWidth);
    if (Math.abs(scrollLeft - end) <= 1) this.settle();
  }

  protected move(steps: number): void {
    const offsets = this.offsets();
    this.goal = Math.min(Math.max(0, (this.goal ?? this.current()) + steps), offsets.length - 1);
    this.view().nativeElement.scrollTo({ left: offsets[this.goal] });
    const slide = this.track().nativeElement.children[this.goal] as HTMLElement;
    // A slide begins with what it is about; buttons and small print follow.
    const text = (slide.firstElementChild as HTMLElement).innerText || slide.innerText;
    this.arrival.set(`${this.goal + 1} de ${offsets.length}: ${text}`);
  }

  protected settle(): void {
    this.goal = undefined;
  }

  /** How far each slide is from where the first one stands. */
  private offsets(): number[] {
    const slides = Array.from(this.track().nativeElement.children) as HTMLElement[];
    return slides.map(({ offsetLeft }) => offsetLeft - slides[0].offsetLeft);
  }
}
