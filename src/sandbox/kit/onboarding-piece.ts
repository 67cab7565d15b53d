import { Component, signal } from '@angular/core';
import { OnboardingModalComponent } from '@app/access/onboarding/onboarding-modal-component';

@Component({
  imports: [OnboardingModalComponent],
  template: `
    <button class="brand-button" (click)="visits.update(countOn)">Ver la bienvenida</button>
    @for (visit of visits(); track visit) {
      <app-onboarding-modal />
    }
  `,
})
export class OnboardingPiece {
  /** Each visit begins with the first slide. */
  protected readonly visits = signal<number[]>([]);

  protected countOn([last = 0]: number[]): number[] {
    return [last + 1];
  }
}
