import { Component } from '@angular/core';
import type { ViewWillEnter, ViewWillLeave } from '@ionic/angular/common';
import { IonContent } from '@ionic/angular/ion-content';
import { hideRecaptchaBadge, showRecaptchaBadge } from '@app/core/utils/recaptcha-badge';
import { FieldComponent } from '@app/shared/fields/field-component';
import { NumericOnlyDirective } from '@app/shared/fields/numeric-only-directive';
import { GlobalHeaderComponent } from '@app/shared/header/global-header-component';
import { GenericBottomSheetControlComponent } from '@app/shared/step-flow/generic-bottom-sheet-control-component';
import { ProgressBarControlComponent } from '@app/shared/step-flow/progress-bar-control-component';

/** How contacts may be chosen once customers can invite them. A picture so far: no page leads here. */
@Component({
  selector: 'app-affiliation-invitation',
  imports: [
    FieldComponent,
    GenericBottomSheetControlComponent,
    GlobalHeaderComponent,
    IonContent,
    NumericOnlyDirective,
    ProgressBarControlComponent,
  ],
  template: `
    <app-global-header title="Tus contactos" />
    <app-progress-bar-control [totalStep]="2" [totalActiveStep]="1" />
    <ion-content>
      <div class="page">
        <h1 class="page-title">Tus contactos</h1>
        <app-field label="Elige un contacto"><input type="search" /></app-field>
        <app-field label="Ingresar número de teléfono"><input type="tel" [appNumericOnly]="9" /></app-field>
        <button type="button" class="brand-button secondary i-tranfer-interop-purple">
          Transferir a otro número
        </button>
        <p class="notice i-info-purple">
          El teléfono que estás ingresando no quedará guardado en tu agenda de contactos
        </p>
        <dl class="card rows">
          @for (sample of samples; track $index) {
            <div>
              <dt>{{ sample.name }}</dt>
              <dd>{{ sample.phoneNumber }}</dd>
            </div>
          }
        </dl>
        <app-generic-bottom-sheet-control>
          <button type="button" class="brand-button">Continuar</button>
        </app-generic-bottom-sheet-control>
      </div>
    </ion-content>
  `,
})
export class AffiliationInvitationPage implements ViewWillEnter, ViewWillLeave {
  protected readonly samples = Array.from({ length: 3 }, () => ({
    name: 'Nombre Apellido',
    phoneNumber: '987654321',
  }));

  ionViewWillEnter(): void {
    showRecaptchaBadge();
  }

  ionViewWillLeave(): void {
    hideRecaptchaBadge();
  }
}
