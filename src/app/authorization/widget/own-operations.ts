import { inject, Service, signal, type WritableSignal } from '@angular/core';
import { isNative } from '@app/core/phone/platform';
import { StorageService } from '@app/core/phone/storage-service';
import { onSessionEnd } from '@app/core/session/session-end';
import type { WidgetTransactionDataRow } from './transaction-data';

/** Abandoned ones are carried out by nobody, whatever their customer still approves. */
export type OperationState = 'awaited' | 'approved' | 'abandoned';

/** Device-store key: the operation that this app last asked an approval for, until it got it. */
const LAST_AWAITED_KEY = 'lastAwaitedOperation';

/**
 * The operations for which this app waits, or has waited, for an approval. Where Kelvo is on the same phone, its page can
 * tell by them what an approval is still good for. Each is known by the moment at which it began: its rows carry it.
 */
@Service()
export class OwnOperations {
  private readonly storage = inject(StorageService);
  private readonly states = new Map<string, WritableSignal<OperationState>>();

  constructor() {
    onSessionEnd(() => this.states.forEach((_state, moment) => this.settle(moment, 'abandoned')));
  }

  /** Answers how to tell what became of it. Only the first word counts. */
  begin(rows: WidgetTransactionDataRow[]): (state: OperationState) => void {
    const moment = findMoment(rows);
    if (!moment || !isNative()) return () => undefined;
    this.states.set(moment, signal('awaited'));
    void this.storage.set(LAST_AWAITED_KEY, moment);
    return (state) => this.settle(moment, state);
  }

  /** Nothing for what began elsewhere. */
  async find(rows: WidgetTransactionDataRow[]): Promise<(() => OperationState) | undefined> {
    const moment = findMoment(rows);
    const state = moment && this.states.get(moment);
    if (state) return state;
    // The app has been started anew since.
    const isLast = moment && moment === (await this.storage.get(LAST_AWAITED_KEY));
    return isLast ? () => 'abandoned' : undefined;
  }

  private settle(moment: string, state: OperationState): void {
    const known = this.states.get(moment);
    if (known?.() !== 'awaited') return;
    known.set(state);
    if (state === 'approved') void this.storage.remove(LAST_AWAITED_KEY);
  }
}

function findMoment(rows: WidgetTransactionDataRow[]): string | undefined {
  return rows.find(({ key }) => key.startsWith('D.'))?.value?.toString();
}
