// eslint-disable-next-line @typescript-eslint/no-explicit-any -- a document holds anything
export type Data = Record<string, any>;

export interface Query {
  collection: string;
  where: { field: string; comparison: keyof typeof comparisons; value: unknown }[];
  orderBy?: { field: string; direction: 'asc' | 'desc' };
  limit?: number;
}

type Watcher = (collection: string) => void;

/** Reported to watchers in place of a collection's name when everything may have changed. */
const ALL = '*';

/** The cloud's document store: records by path, such as "appData/initConfig". */
export class Documents {
  private documents = new Map<string, Data>();
  private readonly watchers = new Set<Watcher>();

  find(path: string): Data | undefined {
    return this.documents.get(path);
  }

  select({ collection, where, orderBy, limit }: Query): { id: string; data: Data }[] {
    const found = [...this.documents]
      .filter(([path]) => collectionOf(path) === collection)
      .map(([path, data]) => ({ id: path.slice(collection.length + 1), data }))
      .filter(({ data }) =>
        where.every(({ field, comparison, value }) =>
          comparisons[comparison](valueAt(data, field), plain(value)),
        ),
      );
    if (orderBy) {
      const { field, direction } = orderBy;
      const sign = direction === 'desc' ? -1 : 1;
      found.sort((a, b) => (valueAt(a.data, field) > valueAt(b.data, field) ? sign : -sign));
    }
    return found.slice(0, limit);
  }

  set(path: string, data: Data): void {
    this.documents.set(path, data);
    this.report(collectionOf(path));
  }

  /** Points in a field's name lead into nested records. */
  update(path: string, changes: Data): void {
    const data = structuredClone(this.documents.get(path) ?? {});
    for (const [name, value] of Object.entries(changes)) {
      const parents = name.split('.');
      const field = parents.pop()!;
      parents.reduce((record, parent) => (record[parent] ??= {}), data)[field] = value;
    }
    this.set(path, data);
  }

  remove(path: string): void {
    this.documents.delete(path);
    this.report(collectionOf(path));
  }

  replaceAll(documents: Record<string, Data>): void {
    this.documents = new Map(Object.entries(documents));
    this.report(ALL);
  }

  /** Calls `watcher` with the name of each collection that changes, until the answered function is called. */
  watch(watcher: Watcher): () => void {
    this.watchers.add(watcher);
    return () => this.watchers.delete(watcher);
  }

  private report(collection: string): void {
    this.watchers.forEach((watcher) => watcher(collection));
  }
}

// eslint-disable-next-line @typescript-eslint/no-explicit-any -- compared as they come
const comparisons: Record<string, (held: any, asked: any) => boolean> = {
  '==': (held, asked) => held === asked,
  '<': (held, asked) => held < asked,
  '<=': (held, asked) => held <= asked,
  '>': (held, asked) => held > asked,
  '>=': (held, asked) => held >= asked,
  'array-contains': (held, asked) => Array.isArray(held) && held.includes(asked),
};

function collectionOf(path: string): string {
  return path.slice(0, path.lastIndexOf('/'));
}

// eslint-disable-next-line @typescript-eslint/no-explicit-any -- compared as they come
function valueAt(data: Data, field: string): any {
  return plain(field.split('.').reduce<Data | undefined>((record, name) => record?.[name], data));
}

function plain(value: unknown): unknown {
  return value instanceof Date ? value.getTime() : value;
}
