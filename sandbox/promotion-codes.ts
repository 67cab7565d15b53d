import type { Bank } from './bank.ts';

const ANSWER_MS = 500;

/**
 * The process beside the cloud that answers requests for a personal code, from the codes that are left of each
 * promotion. It knows nothing of a promotion without such a list, and stays silent.
 */
export function assignPromotionCodes({ documents }: Bank): void {
  const assign = () => {
    const where = [{ field: 'status', comparison: '==', value: 'pending' }];
    for (const { id, data } of documents.select({ collection: 'promotionTransaction', where })) {
      const stock = `promotionCodes/${data['promotionId']}`;
      const codes: string[] | undefined = documents.find(stock)?.['codes'];
      if (!codes) continue;
      const [code, ...left] = codes;
      documents.update(stock, { codes: left });
      documents.update(
        `promotionTransaction/${id}`,
        code ? { status: 'completed', code } : { status: 'out-of-codes' },
      );
    }
  };
  documents.watch((collection) => {
    if (collection === 'promotionTransaction') setTimeout(assign, ANSWER_MS);
  });
}
