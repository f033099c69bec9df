/** True for an address that opens outside the application. */
export const isExternalUrl = (url = ''): boolean => /^\s*https*:\/\//.test(url);
