import { Component } from '@angular/core';
import { IonMenu } from '@ionic/angular/ion-menu';
import { IonRouterOutlet } from '@ionic/angular/ion-router-outlet';
import { IonSplitPane } from '@ionic/angular/ion-split-pane';

/** Frames every page of the signed-in area: the menu stands beside it, or opens over it on phones. */
@Component({
  selector: 'app-main',
  imports: [IonMenu, IonRouterOutlet, IonSplitPane],
  templateUrl: './main-page.html',
  styleUrl: './main-page.scss',
})
export class MainPage {}
