import type { Settings } from './settings-model';

/** The sandbox bank's settings. A production build reads `settings.production.ts` in this file's place. */
export const settings: Settings = {
  ENV: 'sandbox',
  BASE_BACKEND_WORKER: `${location.origin}/api`,
  CLIENT_ID: 'appmobile',
  CLIENT_SECRET: '00000000-0000-4000-8000-000000000000',
  PUBLIC_KEY_PEM: '',
  API_KEY: '',
  IP_ECHO_HOST: 'ip-echo.invalid',
  IP_PROVIDERS: [`${location.origin}/api/ip`],
};
