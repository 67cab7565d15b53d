import type { Type } from '@angular/core';
import { AffiliationPiece } from './affiliation-piece';
import { AlertsPiece } from './alerts-piece';
import { AuthorizationPiece } from './authorization-piece';
import { ButtonsPiece } from './buttons-piece';
import { CardControlPiece } from './card-control-piece';
import { CardDataPiece } from './card-data-piece';
import { CardsPiece } from './cards-piece';
import { ChoicesPiece } from './choices-piece';
import { CodesPiece } from './codes-piece';
import { FieldsPiece } from './fields-piece';
import { FramesPiece } from './frames-piece';
import { LoanOffersPiece } from './loan-offers-piece';
import { ModalsPiece } from './modals-piece';
import { MoneyPiece } from './money-piece';
import { MovementsPiece } from './movements-piece';
import { OnboardingPiece } from './onboarding-piece';
import { PicturesPiece } from './pictures-piece';
import { ReceiptPiece } from './receipt-piece';
import { RedemptionsPiece } from './redemptions-piece';
import { SelectionPiece } from './selection-piece';
import { StepsPiece } from './steps-piece';
import { SurfacesPiece } from './surfaces-piece';
import { TypePiece } from './type-piece';
import { WaitingPiece } from './waiting-piece';

/** Add a piece here, with a component that shows it in all its states. */
export const pieces: { name: string; component: Type<unknown> }[] = [
  { name: 'Letras', component: TypePiece },
  { name: 'Iconos', component: PicturesPiece },
  { name: 'Superficies', component: SurfacesPiece },
  { name: 'Tarjetas', component: CardsPiece },

  { name: 'Botones', component: ButtonsPiece },
  { name: 'Campos', component: FieldsPiece },
  { name: 'Opciones', component: ChoicesPiece },
  { name: 'Montos', component: MoneyPiece },
  { name: 'Cuentas', component: SelectionPiece },
  { name: 'Movimientos', component: MovementsPiece },

  { name: 'Esperas', component: WaitingPiece },
  { name: 'Diálogos', component: ModalsPiece },
  { name: 'Alertas', component: AlertsPiece },

  { name: 'Cabeceras', component: FramesPiece },
  { name: 'Pasos', component: StepsPiece },
  { name: 'Comprobantes', component: ReceiptPiece },
  { name: 'Códigos', component: CodesPiece },
  { name: 'Canjes', component: RedemptionsPiece },
  { name: 'Autorización', component: AuthorizationPiece },
  { name: 'Ofertas', component: LoanOffersPiece },
  { name: 'Datos', component: CardDataPiece },
  { name: 'Tarjeta On/Off', component: CardControlPiece },
  { name: 'Bienvenida', component: OnboardingPiece },
  { name: 'Afiliación', component: AffiliationPiece },
];
