import { booleanAttribute, Component, inject, input, model } from '@angular/core';
import { NavController } from '@ionic/angular/common';
import { BackButtonDirective } from '@app/shared/button/back-button-directive';
import { ExecutionService } from '@app/shared/execution/execution-service';
import { FocusOnChangeDirective } from '@app/shared/focus/focus-on-change-directive';

/** Header of a flow whose steps stand on one page: the arrow takes one step back, and leaves the page at the first. */
@Component({
  selector: 'app-new-global-header',
  host: { '[attr.title]': 'null' },
  imports: [BackButtonDirective, FocusOnChangeDirective],
  template: `
    <header class="top-bar">
      <button
        type="button"
        appBackButton
        id="btnGoBack"
        class="icon-button i-back"
        aria-label="Volver"
        [disabled]="atWork()"
        (click)="goBack()"
      ></button>
      <div [appFocusOnChange]="stepNumber()">
        @if (hasSteps()) {
          <span class="type-small">Paso {{ stepNumber() }} de {{ totalStep() }}</span>
        }
        <span class="type-heading">{{ title() }}</span>
      </div>
    </header>
  `,
  styles: `
    :host {
      flex: none;
      display: block;
    }
    div {
      display: grid;
      padding-block: var(--space-1);
    }
    .type-small {
      color: var(--color-text);
    }
  `,
})
export class NewGlobalHeaderComponent {
  private readonly navigation = inject(NavController);
  protected readonly atWork = inject(ExecutionService).atWork;

  readonly title = input('');
  readonly hasSteps = input(true, { transform: booleanAttribute });
  readonly stepNumber = model(1);
  readonly totalStep = input(1);

  protected goBack(): void {
    if (this.stepNumber() > 1) this.stepNumber.update((step) => step - 1);
    else this.navigation.back();
  }
}
