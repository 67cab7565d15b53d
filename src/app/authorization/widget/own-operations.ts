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
 * tell by them what an approval is still good for. Each is known by the moment at which it began, if its rows carry that.
 */
@Service()
export class OwnOperations {
  private readonly storage = inject(StorageService);
  private readonly states = new Map<string, WritableSignal<OperationState>>();

  constructor() {
    onSessionEnd(() => this.states.forEach((known) => this.settle(known, 'abandoned')));
  }

  /** Answers how to tell what became of the operation. Only the first word counts. */
  begin(rows: WidgetTransactionDataRow[]): (state: OperationState) => void {
    if (!isNative()) return () => undefined;
    const moment = findMoment(rows);
    const known = signal<OperationState>('awaited');
    this.states.set(moment ?? listTexts(rows), known);
    if (moment) void this.storage.set(LAST_AWAITED_KEY, moment);
    return (state) => this.settle(known, state);
  }

  /** Nothing for what began elsewhere. */
  async find(rows: WidgetTransactionDataRow[]): Promise<(() => OperationState) | undefined> {
    const moment = findMoment(rows);
    const known = this.states.get(moment ?? listTexts(rows));
    // What only reads like an operation that has ended here may have begun elsewhere since.
    if (known && (moment || known() === 'awaited')) return known;
    // The app has been started anew since.
    const isLast = moment && moment === (await this.storage.get(LAST_AWAITED_KEY));
    return isLast ? () => 'abandoned' : undefined;
  }

  private settle(known: WritableSignal<OperationState>, state: OperationState): void {
    if (known() !== 'awaited') return;
    known.set(state);
    if (state === 'approved') void this.storage.remove(LAST_AWAITED_KEY);
  }
}

function findMoment(rows: WidgetTransactionDataRow[]): string | undefined {
  return rows.find(({ key }) => key.startsWith('D.'))?.value?.toString();
}

/** What the customer reads of an operation, and from what kind of device it comes. */
function listTexts(rows: WidgetTransactionDataRow[]): string {
  const texts = rows.filter(({ key }) => /^(S\.|PEN\.|deviceType$)/.test(key));
  return texts.map(({ value }) => value).join('\n');
}
