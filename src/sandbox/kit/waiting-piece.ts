import { Component } from '@angular/core';
import { CountdownComponent } from '@app/shared/countdown/countdown-component';
import { ZelmarLoaderComponent } from '@app/shared/loader/zelmar-loader-component';
import { GenericModalWaitComponent } from '@app/shared/step-flow/generic-modal-wait-component';

@Component({
  imports: [CountdownComponent, GenericModalWaitComponent, ZelmarLoaderComponent],
  template: `
    <div class="kit-columns">
      <div class="card">
        <app-generic-modal-wait
          title="Por favor espera"
          message="Estamos procesando tus datos, esto podría tardar unos segundos."
        />
      </div>
      <div class="card"><app-zelmar-loader /></div>
      <div class="card" aria-busy="true" aria-label="Cargando" role="status">
        <div class="skeleton picture"></div>
        <div class="skeleton"></div>
        <div class="skeleton short"></div>
      </div>
      <div class="card">
        <p>Tienes <app-countdown [seconds]="60" /> seg</p>
        <p>Tienes <app-countdown [seconds]="9" /> seg</p>
      </div>
    </div>
  `,
  styles: `
    .card {
      display: grid;
      align-content: center;
    }
    .skeleton {
      height: 16px;
      margin-bottom: var(--space-2);
    }
    .picture {
      height: 120px;
    }
    .short {
      width: 60%;
    }
  `,
})
export class WaitingPiece {}
