/** In place of an address: the menus put the church's online-giving page here. */
export const URL_CONTRIBUICAO_ONLINE = 'URL_CONTRIBUICAO_ONLINE';
