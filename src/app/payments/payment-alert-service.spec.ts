import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { NavController } from '@ionic/angular/common';
import { AuthService } from '@app/core/auth/auth-service';
import { ModalService } from '@app/shared/modal/modal-service';
import { PaymentAlertService } from './payment-alert-service';

it.each([
  ['sends back to the debts', '/home/payments/loans', 1],
  ['calls nobody back who has left', '/home', 0],
])('a payment that can not go on %s', async (_name, pageAtEnd, calls) => {
  const router = { url: '/home/payments/loans' };
  const navigation = { navigateRoot: vi.fn() };
  const modals = { open: async () => void (router.url = pageAtEnd) };
  TestBed.configureTestingModule({
    providers: [
      { provide: AuthService, useValue: { currentToken: {} } },
      { provide: ModalService, useValue: modals },
      { provide: NavController, useValue: navigation },
      { provide: Router, useValue: router },
    ],
  });
  await TestBed.inject(PaymentAlertService).explainFailure(undefined, true);
  expect(navigation.navigateRoot).toHaveBeenCalledTimes(calls);
});
