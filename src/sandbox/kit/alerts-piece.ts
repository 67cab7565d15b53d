import { Component, inject, signal } from '@angular/core';
import { AlertService } from '@app/shared/alert/alert-service';

@Component({
  template: `
    <div class="kit-row">
      <button class="brand-button secondary" (click)="fail()">Falla con reintento</button>
      <button class="brand-button secondary" (click)="say()">Mensaje</button>
    </div>
    <p>Respuesta: {{ answer() }}</p>
  `,
})
export class AlertsPiece {
  private readonly alertService = inject(AlertService);

  protected readonly answer = signal('');

  protected async fail(): Promise<void> {
    this.answer.set(String(await this.alertService.openErrorAlert('/kit')));
  }

  protected say(): void {
    void this.alertService.simpleMessageError('Error', 'No se pudo compartir el comprobante.');
  }
}
