/*
 * Opens the app's real alerts from three buttons and prints what the retry alert resolved to. The
 * answer signal stays empty until fail gets its first result, which it turns into text so that a
 * boolean or undefined can be read on the page.
 */
import { Component, inject, signal } from '@angular/core';
import { Router } from '@angular/router';
import { AlertService } from '@app/shared/alert/alert-service';
import { SERVICE_ERROR_MODAL } from '@app/shared/modal/messages';
import { ModalService } from '@app/shared/modal/modal-service';

@Component({
  template: `
    <div class="kit-row">
      <button class="brand-button secondary" (click)="fail()">Falla con reintento</button>
      <button class="brand-button secondary" (click)="say()">Mensaje</button>
      <button class="brand-button secondary" (click)="failThrice()">Tres fallas a la vez</button>
    </div>
    <p>Respuesta: {{ answer() }}</p>
  `,
})
export class AlertsPiece {
  private readonly alertService = inject(AlertService);
  private readonly modalService = inject(ModalService);
  private readonly router = inject(Router);

  protected readonly answer = signal('');

  protected async fail(): Promise<void> {
    this.answer.set(String(await this.alertService.openErrorAlert(this.router.url)));
  }

  /**
   * Nothing is awaited, so the three requests reach the modal and alert services within one click,
   * before the user can close the first.
   */
  protected failThrice(): void {
    void this.modalService.open(SERVICE_ERROR_MODAL);
    void this.modalService.open(SERVICE_ERROR_MODAL);
    void this.fail();
  }

  protected say(): void {
    void this.alertService.simpleMessageError('Error', 'No se pudo compartir el comprobante.');
  }
}
