import { Component, input } from '@angular/core';
import type { KelvoFaqItem } from '@app/core/cloud/kelvo-settings';

/** What customers ask about Kelvo: each question opens its answer. */
@Component({
  selector: 'app-kelvo-questions',
  host: { class: 'card' },
  template: `
    @for (item of questions(); track item.order) {
      <details>
        <summary class="i-caret-down">{{ item.question }}</summary>
        <p>{{ item.answer }}</p>
      </details>
    }
  `,
  styleUrl: './kelvo-questions-component.scss',
})
export class KelvoQuestionsComponent {
  readonly questions = input.required<KelvoFaqItem[]>();
}
