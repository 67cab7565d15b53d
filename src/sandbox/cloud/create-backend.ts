import type { CloudBackend } from '@app/core/cloud/cloud-backend';
import { Environment } from '@app/core/environment/environment';

/** The cloud project of `settings.ts`, or without one the sandbox bank's document store. */
export async function createBackend(): Promise<CloudBackend> {
  const config = Environment.FIREBASE_CONFIG;
  return config.apiKey
    ? new (await import('@app/core/cloud/firebase-backend')).FirebaseBackend(config)
    : new (await import('./sandbox-backend')).SandboxBackend();
}
