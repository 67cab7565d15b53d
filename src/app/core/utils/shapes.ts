/*
 * What the bank answers or configures may have any shape. It is checked where it comes in, against a sample of what the
 * app needs of it: { code: '' } asks for a record with a text under "code". What is not like that counts as absent.
 */

export function isLike<Sample>(value: unknown, sample: Sample): value is Sample {
  if (kindOf(value) !== kindOf(sample)) return false;
  if (kindOf(sample) !== 'record') return true;
  const fields = value as Record<string, unknown>;
  return Object.entries(sample as object).every(([name, one]) => isLike(fields[name], one));
}

/** The entries of a list that are like the sample. What is no list has none. */
export function entriesLike<T>(list: unknown, sample: Partial<T>): T[] {
  return Array.isArray(list) ? list.filter((entry): entry is T => isLike(entry, sample)) : [];
}

/** For a list that counts as empty only when it is: one without a single such entry can't be read. */
export function readableList<T>(list: unknown, sample: Partial<T>): T[] {
  const entries = entriesLike<T>(list, sample);
  if (!Array.isArray(list) || (list.length && !entries.length)) throw new Error('The list can not be read');
  return entries;
}

/** For a list that is worth nothing when a part of it is missing. */
export function completeList<T>(list: unknown, sample: Partial<T>): T[] {
  const entries = entriesLike<T>(list, sample);
  if (!Array.isArray(list) || entries.length < list.length) throw new Error('The answer is no complete list');
  return entries;
}

/** The fields of a record whose values are like the sample. */
export function fieldsLike<T>(record: unknown, sample: Partial<T>): Record<string, T> {
  const fields = isLike(record, {}) ? Object.entries<T>(record) : [];
  return Object.fromEntries(fields.filter(([, value]) => isLike(value, sample)));
}

/** The record, where texts that may be missing count as empty. */
export function withTexts<T extends object>(record: T, ...names: (keyof T)[]): T {
  const texts = names.map((name) => [name, isLike(record[name], '') ? record[name] : '']);
  return { ...record, ...Object.fromEntries(texts) };
}

function kindOf(value: unknown): string {
  if (Array.isArray(value)) return 'list';
  return typeof value === 'object' && value ? 'record' : typeof value;
}
