/** Stands in place of an address: the menus replace it with that of the church's online-giving page. */
export const URL_CONTRIBUICAO_ONLINE = 'URL_CONTRIBUICAO_ONLINE';
