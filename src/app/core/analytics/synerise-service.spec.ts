/*
 * Starts the tracker against a fake SDK, then follows two page visits and one customer record to
 * the vendor's calls.
 */
import { TestBed } from '@angular/core/testing';
import { provideRouter, Router } from '@angular/router';
import { type EngagementRecord, SyneriseService } from './synerise-service';

it('tells the engagement vendor no card number, and of no page with a code in its address', async () => {
  TestBed.configureTestingModule({ providers: [provideRouter([{ path: '**', children: [] }])] });
  const tracker = TestBed.inject(SyneriseService);
  const event = { pageVisit: vi.fn().mockResolvedValue(undefined), sendFormData: vi.fn() };
  // Has to be in place before `onload` runs, which is where the tracker picks up `SR`.
  Object.assign(window, { SR: { init: vi.fn(), event, dynamicContent: { get: vi.fn() } } });
  // Keeps the script out of the page, so that nothing is loaded and the test can fire `onload`
  // itself.
  const append = vi.spyOn(document.head, 'append').mockReturnValue();
  tracker.start();
  const script = append.mock.calls[0][0] as HTMLScriptElement;
  append.mockRestore();
  script.onload!(new Event('load'));

  await TestBed.inject(Router).navigateByUrl('/home/gift-card;code=GC-1234');
  await TestBed.inject(Router).navigateByUrl('/home/payments');
  // "DE" has two letters and stays small, "LOS" has three and gets its capital. The hyphen splits
  // the surname into two words, and the unknown amount "-" becomes 0.
  const customer = {
    names: 'MARÍA DE LOS ÁNGELES',
    lastName: 'NÚÑEZ-SALAS',
    cardNumber: '4111111111111234',
    tiramoAmount: '-',
  };
  tracker.sendFormData(customer as EngagementRecord);

  expect(event.pageVisit).toHaveBeenCalledExactlyOnceWith({ ogTags: expect.stringContaining('"Pagos"') });
  expect(event.sendFormData).toHaveBeenCalledWith(
    'form.submit',
    expect.objectContaining({
      firstname: 'María de Los Ángeles',
      lastname: 'Núñez-Salas',
      cardNumber: '1234',
      tiramoAmount: 0,
    }),
  );
});
