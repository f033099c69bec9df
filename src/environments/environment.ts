/** With `production` set, start-up reads "config.json" alone and takes its addresses as they stand. */
export const environment = { production: false };
