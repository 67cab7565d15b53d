import { Component, inject, input } from '@angular/core';
import { ModalService } from '@app/shared/modal/modal-service';
import { StatementSheetComponent } from './statement-sheet-component';
import type { Statements } from './statements';

/** Leads phones to the statements, which have a tab of their own on wide screens. */
@Component({
  selector: 'app-statement-button',
  host: { class: 'phones-only' },
  template: `
    <button type="button" class="action i-viewdoc-pink" (click)="openSelect()">Estado de cuenta</button>
  `,
})
export class StatementButtonComponent {
  private readonly modals = inject(ModalService);

  readonly statements = input.required<Statements>();

  protected openSelect(): void {
    void this.modals.show(StatementSheetComponent, 'Estado de cuenta', { statements: this.statements() });
  }
}
