/*
 * Stacks the app's headers, the bottom sheet with its buttons and the home footer, so that their
 * variants can be compared on one page. The inputs are constants: headers with and without a menu
 * or back button, and steps such as 2 of 3 or 2 of 2.
 */
import { Component } from '@angular/core';
import { NewGlobalHeaderComponent } from '@app/payments/loans/new-global-header-component';
import { FooterHomeComponent } from '@app/shared/footer/footer-home-component';
import { GlobalHeaderComponent } from '@app/shared/header/global-header-component';
import { GenericBottomSheetControlComponent } from '@app/shared/step-flow/generic-bottom-sheet-control-component';
import { GenericHeaderControlComponent } from '@app/shared/step-flow/generic-header-control-component';

/**
 * The styles fit page frames into a list. Static position puts the bottom sheet into the normal
 * flow, where it covers none of its neighbours. Up to 768px wide, the negative margin cancels the
 * page margin, so the frames reach the screen's edges.
 */
@Component({
  imports: [
    FooterHomeComponent,
    GenericBottomSheetControlComponent,
    GenericHeaderControlComponent,
    GlobalHeaderComponent,
    NewGlobalHeaderComponent,
  ],
  template: `
    <app-global-header title="Transferencias" [hideMenu]="false" />
    <app-global-header title="Transferencia exitosa" hideBackButton hideMenu />
    <app-global-header title="Ingresa un monto" [currentStep]="2" [totalStep]="3" />
    <app-generic-header-control
      descriptionStep="Ingresa un monto"
      [totalStep]="3"
      [totalActiveStep]="2"
      [totalActiveStepInText]="2"
    />
    <app-generic-header-control descriptionStep="Tarjeta on/off" isCenterTitle />
    <app-new-global-header title="Pagar préstamo" [stepNumber]="2" [totalStep]="2" />
    <app-generic-bottom-sheet-control>
      <button class="brand-button secondary">Cancelar</button>
      <button class="brand-button primary">Continuar</button>
    </app-generic-bottom-sheet-control>
    <app-footer-home />
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--space-6);
    }
    @media (max-width: 768px) {
      :host {
        margin-inline: calc(-1 * var(--page-margin));
      }
    }
    app-generic-bottom-sheet-control {
      position: static;
      margin: 0;
    }
  `,
})
export class FramesPiece {}
