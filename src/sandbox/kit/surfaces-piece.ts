import { Component } from '@angular/core';

@Component({
  template: `
    <nav class="kit-columns" aria-label="Elecciones">
      <a class="card choice" href="/kit">
        <span class="title">Cuenta de otro banco</span>
        <span class="note">A un tercero</span>
        <span class="go i-arrow-right">Transferir</span>
      </a>
      <a class="card choice" href="/kit">
        <span class="title">Entre mis cuentas</span>
        <span class="note">Riraz Zelmar</span>
        <span class="go i-arrow-right">Transferir</span>
      </a>
      <a class="card choice" href="/kit">
        <span class="title">A un contacto <span class="badge">NUEVO</span></span>
        <span class="note">Telefónico</span>
        <span class="go i-arrow-right">Transferir</span>
      </a>
      <button class="card choice" disabled>
        <span class="title">Cuenta de otro banco</span>
        <span class="note">No disponible</span>
        <span class="go i-arrow-right">Transferir</span>
      </button>
    </nav>
    <div class="kit-columns">
      <div class="card folded">
        <h3 class="type-heading">Detalle</h3>
        <dl class="rows">
          <div>
            <dt>Cuenta de origen</dt>
            <dd>3109920481</dd>
          </div>
          <div>
            <dt>Fecha</dt>
            <dd>14/5/2026</dd>
          </div>
          <div>
            <dt>Canal</dt>
            <dd>Aplicación</dd>
          </div>
        </dl>
      </div>
      <div class="card">
        <div class="tabs" role="tablist">
          <button role="tab" aria-selected="true">Movimientos</button>
          <button role="tab" aria-selected="false">Estado de cuenta</button>
        </div>
        <details class="accordion" open>
          <summary>¿El incremento se realiza al instante?</summary>
          <p>Si, una vez aceptado el monto, el incremento se aplicará automáticamente a tu tarjeta.</p>
        </details>
        <details class="accordion">
          <summary>¿Cambia mi tarjeta de crédito?</summary>
          <p>Las condiciones de tu tarjeta de crédito se mantienen.</p>
        </details>
      </div>
      <div class="card">
        <p class="notice i-info-purple">Las transferencias se procesan al siguiente día útil.</p>
        <br />
        <p class="notice error i-alert">No pudimos cargar tus movimientos.</p>
        <p class="empty i-list-pink">Aún no tienes movimientos en tu tarjeta</p>
      </div>
    </div>
  `,
  styles: `
    nav {
      margin-bottom: var(--space-5);
    }
  `,
})
export class SurfacesPiece {}
