import { Component } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';

@Component({
  selector: 'app-maintenance',
  imports: [IonContent],
  template: `<ion-content>
    <h1>¡Lo sentimos!<br />Estamos en mantenimiento.</h1>
  </ion-content>`,
})
export class MaintenancePage {}
