import { HttpErrorResponse } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { ActivatedRoute } from '@angular/router';
import { IonModalToken } from '@ionic/angular';
import { SimulatorService } from '@app/core/data/simulator-service';
import { UserService } from '@app/core/data/user-service';
import { ModalService } from '@app/shared/modal/modal-service';
import { TermsService } from '@app/shared/terms/terms-service';
import { TransferService } from '@app/transfers/transfer-service';
import { LoanEventsService } from '../loan-events-service';
import { DeclarationComponent } from './declaration-component';

it.each<[string, () => Promise<unknown>, object | undefined]>([
  [
    'a failure, without what the bank writes there about the customer',
    () => Promise.reject(new HttpErrorResponse({ status: 500, error: { code: 7, names: 'Carmen' } })),
    { code: 7 },
  ],
  ['an empty answer', () => Promise.resolve(null), undefined],
])('analytics hears why there are no banks to choose from: %s', async (_case, getBanks, expected) => {
  const open = vi.fn<ModalService['open']>();
  TestBed.configureTestingModule({
    providers: [
      { provide: ActivatedRoute, useValue: {} },
      { provide: IonModalToken, useValue: {} },
      { provide: LoanEventsService, useValue: { report: () => undefined } },
      { provide: ModalService, useValue: { open } },
      { provide: SimulatorService, useValue: { getBanks } },
      { provide: TermsService, useValue: {} },
      { provide: TransferService, useValue: {} },
      { provide: UserService, useValue: { userInformation: () => undefined } },
    ],
  });
  const fixture = TestBed.createComponent(DeclarationComponent);
  fixture.componentRef.setInput('loan', { offeringData: {}, simulatorOption: {} });
  fixture.componentRef.setInput('accountCCI', true);
  await fixture.whenStable();
  expect(open).toHaveBeenCalledOnce();
  expect(JSON.parse(open.mock.calls[0][0].dataString!)?.error).toEqual(expected);
});
