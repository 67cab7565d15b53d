import type { Observable } from 'rxjs';

/** The fields of a document. Moments are `Date`s. */
// eslint-disable-next-line @typescript-eslint/no-explicit-any -- each reader names the record that it expects
export type CloudData = Record<string, any>;

export interface CloudDocument<T = CloudData> {
  id: string;
  data: T;
}

export type Comparison = '==' | '<' | '<=' | '>' | '>=' | 'array-contains';

export interface CloudQuery {
  /** Path of the collection, which may lie inside a document: "appData/footer-mobile/buttons-v2". */
  collection: string;
  /** Points in a field's name lead into nested records. */
  where: { field: string; comparison: Comparison; value: unknown }[];
  orderBy?: { field: string; direction: 'asc' | 'desc' };
  limit?: number;
}

/** In a written record, stands for the moment at which the store writes it. */
export const SERVER_TIME = '$serverTime';

/** A place where documents are kept. Paths lead from a collection to a document: "appData/initConfig". */
export interface CloudBackend {
  read(path: string): Promise<CloudData | undefined>;
  query(query: CloudQuery): Promise<CloudDocument[]>;
  /** Creates the document, or replaces it whole. */
  set(path: string, data: CloudData): Promise<void>;
  /** Creates the document, or leaves the one that is there untouched. */
  create(path: string, data: CloudData): Promise<void>;
  /** Changes the named fields of an existing document; points in a name lead into nested records. */
  update(path: string, changes: CloudData): Promise<void>;
  remove(path: string): Promise<void>;
  /** The document now, and again after every change. */
  watch(path: string): Observable<CloudData | undefined>;
  /** What a query finds now, and again after every change. */
  watchQuery(query: CloudQuery): Observable<CloudDocument[]>;
  /** A text that the bank keeps outside the documents; empty without one. */
  readRemoteConfig(key: string): Promise<string>;
  /** `customToken`: issued by the bank for the customer whose calls come next. */
  signIn(customToken: string): Promise<void>;
  signOut(): Promise<void>;
  logEvent(name: string, parameters: CloudData): Promise<void>;
}
