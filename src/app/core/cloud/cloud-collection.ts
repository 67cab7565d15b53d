import type { Observable } from 'rxjs';
import { ANSWER_LIMIT_MS } from '@app/core/http/http-service';
import type { CloudData, CloudDocument, CloudQuery, Comparison } from './cloud-backend';
import type { CloudStore } from './cloud-store';

/**
 * The documents of one collection. `where`, `orderBy` and `limit` each answer a narrower selection; nothing is
 * read before `documents` or `document` is called, or a watch is subscribed to.
 */
export class CloudCollection<T = CloudData> {
  constructor(
    private readonly store: CloudStore,
    private readonly selection: CloudQuery,
  ) {}

  where(field: string, comparison: Comparison, value: unknown): CloudCollection<T> {
    return this.narrow({ where: [...this.selection.where, { field, comparison, value }] });
  }

  orderBy(field: string, direction: 'asc' | 'desc' = 'asc'): CloudCollection<T> {
    return this.narrow({ orderBy: { field, direction } });
  }

  limit(limit: number): CloudCollection<T> {
    return this.narrow({ limit });
  }

  /** A page that is empty without them waits as long as for the bank itself. For all else there is `SHORT_LIMIT_MS`. */
  documents(limit = ANSWER_LIMIT_MS): Promise<CloudDocument<T>[]> {
    return this.store.call((cloud) => cloud.query(this.selection), limit) as Promise<CloudDocument<T>[]>;
  }

  watchDocuments(): Observable<CloudDocument<T>[]> {
    return this.store.watch((cloud) => cloud.watchQuery(this.selection)) as Observable<CloudDocument<T>[]>;
  }

  /** The document's fields, or nothing when there is no such document. Waits like `documents`. */
  document(id: string, limit = ANSWER_LIMIT_MS): Promise<T | undefined> {
    return this.store.call((cloud) => cloud.read(this.path(id)), limit) as Promise<T | undefined>;
  }

  watchDocument(id: string): Observable<T | undefined> {
    return this.store.watch((cloud) => cloud.watch(this.path(id))) as Observable<T | undefined>;
  }

  /** Answers the new document's id. */
  async add(data: CloudData): Promise<string> {
    const id = crypto.randomUUID();
    await this.set(id, data);
    return id;
  }

  /**
   * Creates the document unless it is there. A write that failed here may still have arrived: where a second one
   * would take something twice, the next try uses the same id.
   */
  create(id: string, data: CloudData): Promise<void> {
    return this.store.call((cloud) => cloud.create(this.path(id), data));
  }

  /** Creates the document, or replaces it whole. */
  set(id: string, data: CloudData): Promise<void> {
    return this.store.call((cloud) => cloud.set(this.path(id), data));
  }

  /** Changes the named fields. Points in a name lead into nested records. Fails when there is no document. */
  update(id: string, changes: CloudData): Promise<void> {
    return this.store.call((cloud) => cloud.update(this.path(id), changes));
  }

  remove(id: string): Promise<void> {
    return this.store.call((cloud) => cloud.remove(this.path(id)));
  }

  private narrow(change: Partial<CloudQuery>): CloudCollection<T> {
    return new CloudCollection(this.store, { ...this.selection, ...change });
  }

  private path(id: string): string {
    return `${this.selection.collection}/${id}`;
  }
}
