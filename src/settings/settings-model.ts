/** What a deployment supplies: hosts, accounts, keys and phone numbers. Everything else is decided in the code. */
export interface Settings {
  ENV: 'production' | 'qa' | 'sandbox' | 'local';
  /** Base URL of the bank's API, without a trailing slash. */
  BASE_BACKEND_WORKER: string;
  CLIENT_ID: string;
  CLIENT_SECRET: string;
  /** Used until the bank answers with its current key. */
  PUBLIC_KEY_PEM: string;
  API_KEY: string;
  /** Host of a public service that echoes the caller's address; it gets no credentials. */
  IP_ECHO_HOST: string;
  IP_PROVIDERS: string[];
}
