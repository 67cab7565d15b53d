import {
  afterNextRender,
  Component,
  computed,
  type ElementRef,
  output,
  signal,
  viewChild,
} from '@angular/core';
import { RouterLink } from '@angular/router';
import { RouteConstants } from '@app/core/constants/route-constants';
import { StepperComponent } from './stepper-component';

const onboardingElements = [
  {
    title: 'Tu tarjeta, siempre a la vista',
    picture: 'card',
    text: 'Revisa cuánto tienes disponible, qué compraste y cuándo te toca pagar.',
  },
  {
    title: 'Transfiere a otros bancos',
    picture: 'transfers',
    text: 'Envía dinero a cualquier banco del país, sin salir de casa.',
  },
  {
    title: 'Tus compras suman puntos',
    picture: 'points',
    text: 'Canjea tus Zelmar Puntos por vales, millas y mucho más.',
  },
  {
    title: 'Promociones para ti',
    picture: 'promotions',
    text: 'Encuentra descuentos en tus tiendas favoritas, cerca de donde estás.',
  },
];

/** In pixels. Who has a wider screen uses the arrows. */
const WIDEST_SWIPED_SCREEN = 900;
const SHORTEST_SWIPE = 40;

/** What the bank's app can do, told in slides over the whole screen to somebody who is new to it. */
@Component({
  selector: 'app-onboarding-modal',
  imports: [RouterLink, StepperComponent],
  host: {
    '(document:keydown.arrowleft)': 'move(-1)',
    '(document:keydown.arrowright)': 'move(1)',
  },
  templateUrl: './onboarding-modal-component.html',
  styleUrl: './onboarding-modal-component.scss',
})
export class OnboardingModalComponent {
  /** True once the customer has seen enough. */
  readonly showOnboarding = output<boolean>();

  private readonly dialog = viewChild.required<ElementRef<HTMLDialogElement>>('dialog');

  protected readonly enrollmentRoute = `/${RouteConstants.ENROLLMENT}`;
  protected readonly amountOfSteps = onboardingElements.length;
  protected readonly currentStep = signal(1);
  protected readonly slide = computed(() => onboardingElements[this.currentStep() - 1]);
  private touchedAt = 0;

  constructor() {
    afterNextRender(() => this.dialog().nativeElement.showModal());
  }

  protected move(steps: number): void {
    this.currentStep.update((step) => Math.min(Math.max(1, step + steps), this.amountOfSteps));
  }

  protected startSwipe({ touches }: TouchEvent): void {
    this.touchedAt = touches[0].clientX;
  }

  protected endSwipe({ changedTouches }: TouchEvent): void {
    const way = changedTouches[0].clientX - this.touchedAt;
    if (innerWidth <= WIDEST_SWIPED_SCREEN && Math.abs(way) >= SHORTEST_SWIPE) this.move(way < 0 ? 1 : -1);
  }
}
