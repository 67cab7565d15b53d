import type { Type } from '@angular/core';
import { AlertsPiece } from './alerts-piece';
import { ButtonsPiece } from './buttons-piece';
import { ModalsPiece } from './modals-piece';

/** Add a piece here, with a component that shows it in all its states. */
export const pieces: { name: string; component: Type<unknown> }[] = [
  { name: 'Botones', component: ButtonsPiece },
  { name: 'Diálogos', component: ModalsPiece },
  { name: 'Alertas', component: AlertsPiece },
];
