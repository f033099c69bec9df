/** When `production` is true, only "config.json" counts, and its `useBaseUrl` and `useLegacyAppUrl` are ignored. */
export const environment = { production: false };
