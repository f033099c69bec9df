/** When `production` is true, only "config.json" is read, and its `useBaseUrl` and `useLegacyAppUrl` are ignored. */
export const environment = { production: false };
