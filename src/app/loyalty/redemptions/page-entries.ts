const MAX_ENTRIES = 7;

/** The pages to offer; 0 stands for those left out. */
export function pageEntries(page: number, last: number): number[] {
  const count = Math.min(last, MAX_ENTRIES);
  const first = Math.min(Math.max(1, page - 3), last - count + 1);
  const entries = Array.from({ length: count }, (_, index) => first + index);
  if (entries[0] > 1) entries.splice(0, 2, 1, 0);
  if (entries[count - 1] < last) entries.splice(-2, 2, 0, last);
  return entries;
}
