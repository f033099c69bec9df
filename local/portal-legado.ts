/** The church's legacy portal: a page that tells what the application's frame sends it. */
export const paginaDoPortalLegado = '<!doctype html><html lang="pt-BR"><title>Portal</title></html>';
