import { DestroyRef, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { filter, take, timeout } from 'rxjs';
import { FirebaseService } from '@app/core/cloud/firebase-service';
import { getUserId } from '@app/core/session/session-values';
import { bankClock } from '@app/core/utils/dates';
import type { Promotion } from '../promotion';
import type { HeldProducts } from './held-products-service';

/** A customer's wish for a code. A process beside the cloud answers it. */
interface PromotionTransaction extends Required<HeldProducts> {
  userId: string;
  promotionId: string;
  /** Year and month. */
  period: string;
  status: 'pending' | 'completed' | 'out-of-codes';
  code: string;
}

/** Then the customer may do something else: the code will be here at the next visit. */
const PATIENCE_MS = 30_000;

/** The code that a promotion has for this customer alone. */
export class PersonalCode {
  private readonly transactions =
    inject(FirebaseService).getFirebaseCollection<PromotionTransaction>('promotionTransaction');
  private readonly destroyRef = inject(DestroyRef);

  readonly code = signal('');
  readonly waiting = signal(false);
  /** No code is left. */
  readonly exhausted = signal(false);
  /** What became of the customer's wish, if not a code. */
  readonly message = signal('');

  /** One wish costs one code, however often it has to be sent. */
  private wish?: string;

  /** Shows the code that the customer has, and waits for one that they asked for before. */
  async find({ id, promotionType }: Promotion): Promise<void> {
    const found = (await this.read(id)).filter(
      ({ data }) => promotionType !== 'personal' || data.period === currentPeriod(),
    );
    const held = found.findLast(({ data }) => data.status === 'completed');
    this.code.set(held?.data.code ?? '');
    const asked = found.findLast(({ data }) => data.status === 'pending');
    if (asked) this.follow(asked.id, id);
  }

  /** The code so far stays until the new one is here. */
  async request(promotionId: string, held: HeldProducts): Promise<void> {
    this.waiting.set(true);
    this.message.set('');
    // The store sorts by id: the latest wish comes last, also behind those that got their ids from the store.
    this.wish ??= `~${Date.now()}-${crypto.randomUUID()}`;
    try {
      await this.transactions.create(this.wish, {
        code: '',
        status: 'pending',
        userId: getUserId(),
        period: currentPeriod(),
        promotionId,
        hasCtsAccount: !!held.hasCtsAccount,
        hasPlusAccount: !!held.hasPlusAccount,
        hasSimpleAccount: !!held.hasSimpleAccount,
        hasZelmarCard: !!held.hasZelmarCard,
        hasZelmarMastercard: !!held.hasZelmarMastercard,
      });
      this.follow(this.wish, promotionId);
    } catch (failure) {
      console.error('error en la creación de la transacción ', failure);
      this.waiting.set(false);
      this.message.set('No pudimos pedir tu código. Inténtalo de nuevo.');
    }
  }

  private follow(wish: string, promotionId: string): void {
    this.wish = wish;
    this.waiting.set(true);
    this.transactions
      .watchDocument(wish)
      .pipe(
        filter((transaction) => !!transaction && transaction.status !== 'pending'),
        take(1),
        timeout(PATIENCE_MS),
        takeUntilDestroyed(this.destroyRef),
      )
      .subscribe({
        next: (transaction) => this.settle(transaction!, promotionId),
        error: () => {
          this.waiting.set(false);
          this.message.set('Tu código está tardando. Vuelve a intentarlo en unos minutos.');
        },
      });
  }

  private settle({ status, code }: PromotionTransaction, promotionId: string): void {
    this.waiting.set(false);
    if (status === 'out-of-codes') {
      this.exhausted.set(true);
      this.message.set('No hay codigos disponibles');
      return;
    }
    this.code.set(code);
    void this.removeOthers(promotionId, this.wish!);
    this.wish = undefined;
  }

  private async removeOthers(promotionId: string, current: string): Promise<void> {
    try {
      const others = (await this.read(promotionId)).filter(
        ({ id, data }) => id !== current && data.status === 'completed',
      );
      await Promise.all(others.map(({ id }) => this.transactions.remove(id)));
    } catch (failure) {
      console.warn('An old code is still there', failure);
    }
  }

  private read(promotionId: string) {
    return this.transactions
      .where('userId', '==', getUserId())
      .where('promotionId', '==', promotionId)
      .documents();
  }
}

/** March 2019 is "2019-3". */
function currentPeriod(): string {
  const today = bankClock();
  return `${today.getFullYear()}-${today.getMonth() + 1}`;
}
