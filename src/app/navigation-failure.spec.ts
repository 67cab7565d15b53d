import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideRouter, Router, withNavigationErrorHandler } from '@angular/router';
import { RouterTestingHarness } from '@angular/router/testing';
import { AlertService } from '@app/shared/alert/alert-service';
import { offerAnotherTry } from './navigation-failure';

let broken: boolean;

@Component({ template: 'Transferencias' })
class TransfersPage {
  constructor() {
    if (broken) throw new Error('The answer was odd');
  }
}

const openErrorAlert = vi.fn<AlertService['openErrorAlert']>();

async function openBrokenPage(): Promise<RouterTestingHarness> {
  vi.spyOn(console, 'error').mockReturnValue();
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
  return page;
}

beforeEach(() => {
  broken = true;
  openErrorAlert.mockReset().mockResolvedValue(undefined);
});

afterEach(() => vi.restoreAllMocks());

it('a page that fails as it is first drawn says so where the customer was, and opens when tried again', async () => {
  openErrorAlert.mockResolvedValue(true);
  const page = await openBrokenPage();
  broken = false;
  await vi.waitFor(() => expect(page.routeNativeElement?.textContent).toBe('Transferencias'));
  expect(openErrorAlert.mock.calls).toEqual([['/home', undefined]]);
  expect(console.error).toHaveBeenCalled();
});

it('a browser that blocks cookies is named as the reason', async () => {
  vi.spyOn(window, 'sessionStorage', 'get').mockImplementation(() => {
    throw new DOMException('Access is denied', 'SecurityError');
  });
  await openBrokenPage();
  const reason = { subHeader: expect.stringContaining('bloqueadas las cookies') };
  expect(openErrorAlert).toHaveBeenCalledExactlyOnceWith('/home', expect.objectContaining(reason));
});
