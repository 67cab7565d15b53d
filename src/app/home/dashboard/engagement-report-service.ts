import { inject, Service } from '@angular/core';
import { SyneriseService } from '@app/core/analytics/synerise-service';
import { AuthService } from '@app/core/auth/auth-service';
import { FirebaseService } from '@app/core/cloud/firebase-service';
import type { HomeProductCard } from '@app/core/data/credit-products';
import { nameCategory } from '@app/core/data/reward-points';
import { RewardPointsService } from '@app/core/data/reward-points-service';
import { SharedRequest } from '@app/core/data/shared-request';
import { UserService } from '@app/core/data/user-service';

/** Tells the engagement vendor who is at home, for its campaigns. */
@Service()
export class EngagementReportService {
  private readonly auth = inject(AuthService);
  private readonly cloud = inject(FirebaseService);
  private readonly engagement = inject(SyneriseService);
  private readonly points = inject(RewardPointsService);
  private readonly user = inject(UserService);

  private readonly config = new SharedRequest<{ blacklistSynerise?: string[] } | undefined>();

  /** Customers whom the bank withholds from the vendor go unreported, as everybody does until it has said who they are. */
  async send(firstCard?: HomeProductCard): Promise<void> {
    const customIdentify = this.auth.currentToken?.documentNumberEncrypted ?? '';
    const [profile, [points], segment, config] = await Promise.all([
      this.user.getUserInformation(),
      this.points.getPendingPoints(),
      this.points.getSegmentDirection().catch(() => undefined),
      this.config.get(() => this.cloud.getData('initConfig')),
    ]);
    const withheld = config?.blacklistSynerise;
    if (!withheld || withheld.includes(profile.documentNumber)) return;

    const { names, lastName, email, homeAddress } = profile;
    const card = firstCard?.products;
    const detail = firstCard?.productDetail;
    this.engagement.sendFormData({
      names,
      lastName,
      email,
      homeAddress,
      amountAvailable: card?.amountAvailable ?? 0,
      amountUsed: card?.amountUsed ?? 0,
      creditLine: detail?.creditLine ?? 0,
      totalMonthPayment: detail?.totalMonthPayment ?? 0,
      totalDebt: detail?.totalDebt ?? 0,
      lastDatePayment: detail?.lastDatePayment ?? 0,
      tiramoAmount: firstCard?.tiramoAmount ?? 0,
      kwantaAmount: firstCard?.kwantaAmount ?? 0,
      rpoint: points?.Account.nOfPointsAvailable ?? 0,
      category: nameCategory(segment) ?? 'ZELMAR',
      customIdentify,
      cardNumber: card?.cardNumberPayment ?? '',
      productType: card?.productType ?? '',
    });
  }
}
