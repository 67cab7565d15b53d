/*
 * Implements the app's cloud interface on Firebase: documents, live queries, sign-in, remote
 * settings and analytics. Data passes through `encode` on its way into Firestore and through
 * `decode` on its way out, so callers handle dates, ids and the `SERVER_TIME` marker instead of
 * Firestore's own classes. One-off reads ask the server, while the watching methods stay
 * subscribed until their listener leaves. Failures reach the caller as rejections or stream
 * errors.
 */
import { initializeApp, type FirebaseOptions } from 'firebase/app';
import {
  browserSessionPersistence,
  initializeAuth,
  signInWithCustomToken,
  signOut,
  type Auth,
} from 'firebase/auth';
import {
  collection,
  deleteDoc,
  doc,
  DocumentReference,
  getDocFromServer,
  getDocsFromServer,
  initializeFirestore,
  limit,
  onSnapshot,
  orderBy,
  query,
  runTransaction,
  serverTimestamp,
  setDoc,
  Timestamp,
  updateDoc,
  where,
  type Firestore,
  type QuerySnapshot,
} from 'firebase/firestore';
import { Observable } from 'rxjs';
import {
  SERVER_TIME,
  type CloudBackend,
  type CloudData,
  type CloudDocument,
  type CloudQuery,
} from './cloud-backend';

/** The bank's cloud project. */
export class FirebaseBackend implements CloudBackend {
  private readonly app;
  private readonly auth: Auth;
  private readonly database: Firestore;

  constructor(config: FirebaseOptions) {
    this.app = initializeApp(config);
    // The sign-in is kept for the browser tab's session, so it survives a reload but not the
    // closing of the tab.
    this.auth = initializeAuth(this.app, { persistence: browserSessionPersistence });
    // Without this setting, Firestore throws on a field that is `undefined`, such as a log
    // reference whose own write failed; with it, the field is left out.
    this.database = initializeFirestore(this.app, { ignoreUndefinedProperties: true });
  }

  async read(path: string): Promise<CloudData | undefined> {
    // Bypasses the local cache, so being offline is a failure and not an old answer. A missing
    // document gives `undefined`.
    return decode((await getDocFromServer(doc(this.database, path))).data());
  }

  async query(request: CloudQuery): Promise<CloudDocument[]> {
    return readDocuments(await getDocsFromServer(this.build(request)));
  }

  set(path: string, data: CloudData): Promise<void> {
    // Replaces the whole document: fields absent from `data` are gone afterwards.
    return setDoc(doc(this.database, path), encode(data));
  }

  create(path: string, data: CloudData): Promise<void> {
    const document = doc(this.database, path);
    // Check and write form one transaction, so two simultaneous calls can't both create the
    // document. An existing one stays untouched, and the promise still resolves.
    return runTransaction(this.database, async (transaction) => {
      if (!(await transaction.get(document)).exists()) transaction.set(document, encode(data));
    });
  }

  update(path: string, changes: CloudData): Promise<void> {
    // Fails when the document doesn't exist. A dot in a key leads into a nested field: `a.b`
    // changes `b` inside `a` and keeps its neighbours.
    return updateDoc(doc(this.database, path), encode(changes));
  }

  remove(path: string): Promise<void> {
    return deleteDoc(doc(this.database, path));
  }

  watch(path: string): Observable<CloudData | undefined> {
    // `onSnapshot` returns its own unsubscribe function, which the Observable runs as teardown.
    // Each subscriber opens a separate listener.
    return new Observable((listener) =>
      onSnapshot(
        doc(this.database, path),
        (snapshot) => listener.next(decode(snapshot.data())),
        (failure) => listener.error(failure),
      ),
    );
  }

  watchQuery(request: CloudQuery): Observable<CloudDocument[]> {
    return new Observable((listener) =>
      onSnapshot(
        this.build(request),
        (snapshot) => listener.next(readDocuments(snapshot)),
        (failure) => listener.error(failure),
      ),
    );
  }

  async readRemoteConfig(key: string): Promise<string> {
    const { fetchAndActivate, getRemoteConfig, getString } = await import('firebase/remote-config');
    const remoteConfig = getRemoteConfig(this.app);
    // Must be set before the fetch. Values fetched less than an hour ago (3,600,000 ms) are
    // reused, and a fetch gives up after 60 seconds.
    remoteConfig.settings = { minimumFetchIntervalMillis: 3_600_000, fetchTimeoutMillis: 60_000 };
    await fetchAndActivate(remoteConfig);
    return getString(remoteConfig, key);
  }

  async signIn(customToken: string): Promise<void> {
    await signInWithCustomToken(this.auth, customToken);
  }

  signOut(): Promise<void> {
    return signOut(this.auth);
  }

  async logEvent(name: string, parameters: CloudData): Promise<void> {
    const { getAnalytics, logEvent } = await import('firebase/analytics');
    logEvent(getAnalytics(this.app), name, parameters);
  }

  /**
   * Conditions are combined with "and". A limit of 0 counts as no limit.
   */
  private build(request: CloudQuery) {
    return query(
      collection(this.database, request.collection),
      ...request.where.map(({ field, comparison, value }) => where(field, comparison, value)),
      ...(request.orderBy ? [orderBy(request.orderBy.field, request.orderBy.direction)] : []),
      ...(request.limit ? [limit(request.limit)] : []),
    );
  }
}

function readDocuments({ docs }: QuerySnapshot): CloudDocument[] {
  return docs.map((one) => ({ id: one.id, data: decode(one.data()) }));
}

function encode<T>(value: T): T {
  return convert(value, (one) => (one === SERVER_TIME ? serverTimestamp() : one));
}

/** Moments become dates, and a reference to another document becomes its id. */
function decode<T>(value: T): T {
  return convert(value, (one) => {
    if (one instanceof Timestamp) return one.toDate();
    return one instanceof DocumentReference ? one.id : one;
  });
}

/** Converts every value inside lists and plain records. */
// eslint-disable-next-line @typescript-eslint/no-explicit-any -- documents hold anything
function convert(value: any, one: (value: unknown) => unknown): any {
  if (Array.isArray(value)) return value.map((item) => convert(item, one));
  // Only plain records are entered. Null, dates, timestamps and references go to `one` whole; `{
  // a: [timestamp] }` becomes `{ a: [date] }` when decoding.
  if (value?.constructor !== Object) return one(value);
  return Object.fromEntries(Object.entries(value).map(([key, item]) => [key, convert(item, one)]));
}
