import { Environment } from '@app/core/environment/environment';
import type { CloudBackend } from './cloud-backend';

/** The sandbox build puts its own document store here. */
export async function createBackend(): Promise<CloudBackend> {
  const { FirebaseBackend } = await import('./firebase-backend');
  return new FirebaseBackend(Environment.FIREBASE_CONFIG);
}
