import {
  CARD_STATUS_ITEM,
  type CardRestriction,
  type CardState,
  findChanges,
  switchItem,
} from './card-restriction';
import type { PastValues, RestrictionsResult, TemporaryBlockResult } from './on-off-restriction-service';

const APPLIED = 200;
const PARTLY_APPLIED = 425;

/** What the customer wants of a card, beside what the bank holds of it. */
export class CardChange {
  constructor(
    private readonly before: CardState,
    readonly after: CardState,
    readonly items: readonly CardRestriction[] = findChanges(before, after),
  ) {}

  /**
   * The customer's wishes, for a card that the bank has changed since they saw it. What it has done of them already is
   * still theirs to approve.
   */
  basedOn(now: CardState): CardChange {
    const after = this.items.reduce((state, item) => switchItem(state, item, this.after[item.label]), now);
    const items = findChanges(now, after);
    return new CardChange(now, after, items.length ? items : this.items);
  }

  get pastValues(): PastValues {
    return {
      temporaryBlock: this.after.ESTADO_TARJETA,
      temporaryBlockPresent: this.before.ESTADO_TARJETA,
    };
  }

  get ofCard(): boolean {
    return this.items.includes(CARD_STATUS_ITEM);
  }

  get ofServices(): boolean {
    return this.items.some((item) => item !== CARD_STATUS_ITEM);
  }

  /** Answers what was not applied. The services come first: the card is not blocked while one of them stays on. */
  async apply(calls: {
    services: () => Promise<RestrictionsResult>;
    card: () => Promise<TemporaryBlockResult>;
  }): Promise<CardRestriction[]> {
    const services = this.ofServices ? readAnswer(await calls.services()) : undefined;
    const goesOn =
      !services ||
      services.code === APPLIED ||
      (services.code === PARTLY_APPLIED && this.after.ESTADO_TARJETA);
    const card = this.ofCard && goesOn ? readAnswer(await calls.card()) : undefined;
    return this.items.filter((item) =>
      item === CARD_STATUS_ITEM ? card?.code !== APPLIED : !wasApplied(item, services!),
    );
  }

  /** What was not applied, by what the bank holds of the card now. */
  findMissing(now: CardState): CardRestriction[] {
    return this.items.filter(({ label }) => now[label] !== this.after[label]);
  }
}

function wasApplied(
  { label_save }: CardRestriction,
  { code, restrictionsResult }: RestrictionsResult,
): boolean {
  return code === APPLIED || (code === PARTLY_APPLIED && restrictionsResult?.[label_save] !== false);
}

/** Without a code nobody knows what was done. */
function readAnswer<Answer extends TemporaryBlockResult>(answer: Answer | null): Answer {
  const code = Number(answer?.code ?? NaN);
  if (Number.isNaN(code)) throw new Error('The answer does not tell the outcome');
  return { ...answer!, code };
}
