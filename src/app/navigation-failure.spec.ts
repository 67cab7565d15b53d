import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideRouter, Router, withNavigationErrorHandler } from '@angular/router';
import { RouterTestingHarness } from '@angular/router/testing';
import { AlertService } from '@app/shared/alert/alert-service';
import { offerAnotherTry } from './navigation-failure';

let broken = true;

@Component({ template: 'Transferencias' })
class TransfersPage {
  constructor() {
    if (broken) throw new Error('The answer was odd');
  }
}

it('a page that fails as it is first drawn says so where the customer was, and opens when tried again', async () => {
  const logged = vi.spyOn(console, 'error').mockReturnValue();
  const openErrorAlert = vi.fn(async () => true);
  TestBed.configureTestingModule({
    providers: [
      { provide: AlertService, useValue: { openErrorAlert } },
      provideRouter(
        [
          { path: 'home', children: [] },
          { path: 'home/transfers', component: TransfersPage },
        ],
        withNavigationErrorHandler(offerAnotherTry),
      ),
    ],
  });
  const page = await RouterTestingHarness.create('/home');
  const opening = TestBed.inject(Router).navigateByUrl('/home/transfers');
  await expect(opening).rejects.toThrow();
  broken = false;
  await vi.waitFor(() => expect(page.routeNativeElement?.textContent).toBe('Transferencias'));
  expect(openErrorAlert.mock.calls).toEqual([['/home']]);
  expect(logged).toHaveBeenCalled();
});
