import { Component, computed, inject } from '@angular/core';
import { RouterLink } from '@angular/router';
import { isPlatform } from '@ionic/angular';
import { HomeRoutes } from '@app/core/constants/route-constants';
import { MenuOptionsService } from '@app/core/data/menu-options-service';

const TO_CONTACT = `/${HomeRoutes.TRANSFER_TO_CONTACT}`;

/** Quick access at the foot of a phone's page. */
@Component({
  selector: 'app-footer-home',
  imports: [RouterLink],
  template: `
    <nav aria-label="Accesos rápidos">
      @for (button of homeButtons(); track button.route) {
        <a [routerLink]="button.route" [state]="stateFor(button.route)" class="duotone {{ button.icon }}">
          {{ button.title }}
        </a>
      }
    </nav>
  `,
  styles: `
    :host {
      flex: none;
    }
    nav {
      display: flex;
      box-sizing: border-box;
      min-height: 92px;
      padding-bottom: var(--ion-safe-area-bottom, 0px);
      background: var(--color-white);
    }
    a {
      flex: 1;
      min-width: 0;
      display: grid;
      justify-items: center;
      align-content: start;
      gap: var(--space-1);
      padding: var(--space-3) 2px;
      outline-offset: -3px;
      color: var(--color-ink);
      font: var(--type-micro);
      text-align: center;
      text-decoration: none;
      overflow-wrap: anywhere;
      hyphens: auto;
      --icon-size: 32px;
    }
    @media (min-width: 769px) {
      :host {
        display: none;
      }
    }
  `,
})
export class FooterHomeComponent {
  private readonly menuOptions = inject(MenuOptionsService);

  /** Only a phone has contacts to send money to. */
  private readonly unfit =
    isPlatform('ios') || isPlatform('android') ? `/${HomeRoutes.TRANSFERS}` : TO_CONTACT;
  protected readonly homeButtons = computed(() =>
    this.menuOptions.homeButtons().filter(({ route }) => route !== this.unfit),
  );

  protected stateFor(route: string) {
    return route === TO_CONTACT
      ? { category: 'Transferencias', option: 'A un contacto telefónico' }
      : undefined;
  }
}
