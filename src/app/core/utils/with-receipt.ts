/**
 * For a page that has the bank do something: it opens once the pages that tell the outcome are here, too. By then the
 * connection may be gone, or a release may have taken their files away.
 */
export async function withReceipt<Page>(
  page: Promise<Page>,
  ...receipts: readonly Promise<unknown>[]
): Promise<Page> {
  const [loaded] = await Promise.all([page, ...receipts]);
  return loaded;
}
