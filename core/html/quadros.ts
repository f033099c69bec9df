const SEM_ENDERECO = 'sem-endereco.invalid';

/** All that an embedded player may ask of the phone, whatever its own HTML grants: never the location or the camera. */
export const PERMISSOES_DO_PLAYER = 'accelerometer; autoplay; encrypted-media; gyroscope; picture-in-picture';

/**
 * A player runs its scripts, but can neither move the application nor open questions over it. The pages that it opens in
 * windows of their own are free: many sites refuse to be shown otherwise.
 */
export const ISOLAMENTO_DO_PLAYER =
  'allow-scripts allow-same-origin allow-presentation allow-popups allow-popups-to-escape-sandbox';

/**
 * The full address of an embedded player, or undefined when it is no web address or belongs to the application itself:
 * there the player's scripts could reach the session.
 */
export function enderecoSeguro(src: string | null | undefined): string | undefined {
  // "//site/video" has no scheme: it must not take the application's own, which may be none of the web on a phone.
  const url = src ? URL.parse(src, `https://${SEM_ENDERECO}`) : null;
  if (url?.protocol === 'http:' && location.protocol !== 'http:') {
    url.protocol = 'https:'; // old texts hold http addresses, which the browser would block
  }
  const deFora = !!url && /^https?:$/.test(url.protocol) && url.origin !== location.origin;
  return deFora && url.hostname !== SEM_ENDERECO ? url.href : undefined;
}

/** The address of the first frame in the service's HTML. `DOMParser` neither loads nor runs what it reads. */
export function enderecoDoQuadro(html: string | null | undefined): string | undefined {
  const quadro = new DOMParser().parseFromString(html ?? '', 'text/html').querySelector('iframe');
  return enderecoSeguro(quadro?.getAttribute('src'));
}
