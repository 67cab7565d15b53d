import { Component } from '@angular/core';
import { RouterLink } from '@angular/router';

/** Pages that nothing leads to yet. They open for whoever is signed in. */
@Component({
  imports: [RouterLink],
  template: `
    <div class="kit-row">
      <a class="brand-button secondary" routerLink="/home/affiliation" [state]="state">Afiliación de datos</a>
      <a class="brand-button secondary" routerLink="/home/affiliation-inv" [state]="state">Tus contactos</a>
    </div>
  `,
})
export class AffiliationPiece {
  protected readonly state = { category: 'Transferencias' };
}
