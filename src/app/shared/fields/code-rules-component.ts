import { Component, computed, input } from '@angular/core';

export interface CodeRule {
  text: string;
  /** Open while the code is too short to tell. */
  state: 'open' | 'kept' | 'broken';
}

/** What makes a code hard to guess: each rule has a mark that follows what the customer types. */
@Component({
  selector: 'app-code-rules',
  template: `
    <ul>
      @for (rule of rules(); track rule.text) {
        <li [class]="'i-rule-' + rule.state">
          {{ rule.text }}
          @if (rule.state !== 'open') {
            <span class="visually-hidden">{{ rule.state === 'kept' ? '(cumplido)' : '(no cumplido)' }}</span>
          }
        </li>
      }
    </ul>
    <p class="visually-hidden" role="status">{{ broken() }}</p>
  `,
  styles: `
    ul {
      display: grid;
      gap: var(--space-2);
    }
    li {
      --icon-size: 20px;
      display: flex;
      gap: var(--space-2);
      color: var(--color-text);
      font: var(--type-small);
    }
    .i-rule-broken {
      color: var(--color-error-text);
      font-weight: 600;
    }
  `,
})
export class CodeRulesComponent {
  readonly rules = input.required<CodeRule[]>();
  /** Said as soon as it is so: the Tab key reaches no list. */
  protected readonly broken = computed(() => {
    const broken = this.rules().filter(({ state }) => state === 'broken');
    return broken.length ? `No cumplido: ${broken.map(({ text }) => text).join(' ')}` : '';
  });
}
