import { TestBed } from '@angular/core/testing';
import { AccountCodes } from '@app/core/constants/account-codes';
import { AccountOffers } from './account-offers';
import { CardImageComponent } from './card-image-component';

it.each([
  ['2025-12-31T23:59-05:00', true],
  ['2026-01-01T00:00-05:00', false],
])('at %s, an account is free of charge until the end of 2025: %s', async (now, isFree) => {
  vi.useFakeTimers({ now: Date.parse(now), toFake: ['Date'] });
  const fixture = TestBed.createComponent(CardImageComponent);
  fixture.componentRef.setInput('cardInfo', { offer: AccountOffers[AccountCodes.DALVERO], opening: {} });
  await fixture.whenStable();
  vi.useRealTimers();
  const text = fixture.nativeElement.textContent;
  expect([text.includes('0.00'), text.includes('hasta el 31/12/2025')]).toEqual([isFree, isFree]);
});
