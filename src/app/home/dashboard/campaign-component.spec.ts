import { signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { SyneriseService } from '@app/core/analytics/synerise-service';
import { FirebaseService } from '@app/core/cloud/firebase-service';
import { CampaignComponent } from './campaign-component';

describe("the bank's own campaign", () => {
  const isAbsent = signal(false);

  beforeEach(() => {
    vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
    isAbsent.set(false);
    TestBed.configureTestingModule({
      providers: [
        { provide: SyneriseService, useValue: { isAbsent } },
        { provide: FirebaseService, useValue: { queryInitConfig: async () => undefined } },
      ],
    });
  });

  afterEach(() => {
    vi.useRealTimers();
    document.querySelector('.snrs-slider-container')?.remove();
  });

  it.each([
    ['waits four seconds for the vendor', () => vi.advanceTimersByTime(4000), true],
    ['comes at once without a vendor', () => isAbsent.set(true), true],
    ['leaves the place to a campaign of the vendor', showVendorCampaign, false],
  ])('%s', async (_name, happen, isShown) => {
    const fixture = TestBed.createComponent(CampaignComponent);
    const find = (selector: string) => fixture.nativeElement.querySelector(selector);
    fixture.detectChanges();
    expect(find('.skeleton')).not.toBeNull();
    expect(find('button')).toBeNull();

    await happen();
    fixture.detectChanges();
    expect(find('.skeleton')).toBeNull();
    expect(!!find('button')).toBe(isShown);
  });
});

async function showVendorCampaign(): Promise<void> {
  const slider = document.createElement('div');
  slider.className = 'snrs-slider-container';
  slider.append('Solo hoy');
  document.body.append(slider);
  await Promise.resolve();
}
