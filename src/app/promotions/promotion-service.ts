import { inject, Service } from '@angular/core';
import type { CloudDocument } from '@app/core/cloud/cloud-backend';
import type { CloudCollection } from '@app/core/cloud/cloud-collection';
import { FirebaseService } from '@app/core/cloud/firebase-service';
import { getUserId } from '@app/core/session/session-values';
import { entriesLike, isLike } from '@app/core/utils/shapes';
import type { Promotion, PromotionCondition, PromotionsConfig, PromotionType } from './promotion';

/** The bank's promotions, and what the signed-in customer has of them. */
@Service()
export class PromotionService {
  private readonly cloud = inject(FirebaseService);
  private readonly promotions = this.cloud.getFirebaseCollection<Promotion>('promotions');
  private readonly subscriptions = this.cloud.getFirebaseCollection('promotionSubscriptions');
  private readonly personal = this.cloud.getFirebaseCollection<{ promotionId: string }>('promotionDnis');

  /** Promotions for every customer, the first to end first. */
  async getActivePromotions(): Promise<Promotion[]> {
    const found = await this.promotions
      .where('active', '==', true)
      .where('expirationDate', '>=', new Date())
      .where('isGlobal', '==', true)
      .documents();
    return found.flatMap((document) => readPromotion(document) ?? []);
  }

  async getPersonalPromotions(): Promise<Promotion[]> {
    const offered = await this.personal.where('userId', '==', getUserId()).documents();
    const promotions = await Promise.all(offered.map(({ data }) => this.getPromotion(data.promotionId)));
    return promotions.flatMap((promotion) => promotion ?? []);
  }

  /** Nothing when it is over, or was never there. */
  async getPromotion(id: string): Promise<Promotion | undefined> {
    const data = await this.promotions.document(id);
    return data?.active && data.expirationDate >= new Date() ? readPromotion({ id, data }) : undefined;
  }

  async getPromotionsType(): Promise<PromotionType[]> {
    const types = await this.cloud.getFirebaseCollection<PromotionType>('promotionsType').documents();
    return types.map(({ id, data }) => ({ ...data, id })).sort((one, other) => one.order - other.order);
  }

  getConfig(): Promise<PromotionsConfig | undefined> {
    return this.cloud.getConfig('promotions');
  }

  /** Makes the promotion a personal one of this customer. */
  async setPromotionDni(promotionId: string): Promise<void> {
    if (await isNoted(this.personal, promotionId)) return;
    await this.personal.add({ userId: getUserId(), promotionId });
  }

  checkPromotionSubscription(promotionId: string): Promise<boolean> {
    return isNoted(this.subscriptions, promotionId);
  }

  /** Answers false when the customer was subscribed already. */
  async addPromotionSubscription(promotionId: string): Promise<boolean> {
    if (await this.checkPromotionSubscription(promotionId)) return false;
    await this.subscriptions.add({ userId: getUserId(), promotionId, subscribedAt: new Date() });
    return true;
  }
}

/** Whether the collection names this customer with the promotion. */
async function isNoted(collection: CloudCollection<unknown>, promotionId: string): Promise<boolean> {
  const found = await collection
    .where('userId', '==', getUserId())
    .where('promotionId', '==', promotionId)
    .limit(1)
    .documents();
  return found.length > 0;
}

/** Without a type a promotion has no place, and without a `list` nothing to show there. */
function readPromotion({ id, data }: CloudDocument<Promotion>): Promotion | undefined {
  if (!data.promotionType || !isLike(data.list, {})) return undefined;
  const description = entriesLike<PromotionCondition>(data.details?.description, { label: '' });
  return { ...data, id, details: { ...data.details, description } };
}
