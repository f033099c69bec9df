const SEM_ENDERECO = 'sem-endereco.invalid';

/** All that an embedded player may ask of the phone, whatever its own HTML grants: never the location or the camera. */
export const PERMISSOES_DO_PLAYER = 'accelerometer; autoplay; encrypted-media; gyroscope; picture-in-picture';

/** A player runs its scripts, but can neither move the application nor open questions over it. */
export const ISOLAMENTO_DO_PLAYER = 'allow-scripts allow-same-origin allow-presentation allow-popups';

/**
 * The whole address of an embedded player: a secure one outside the application, where no script of the player can
 * reach the session. Anything else has none.
 */
export function enderecoSeguro(src: string | null | undefined): string | undefined {
  // The phone's web view has a scheme of its own: an address without one means the web's.
  const url = src ? URL.parse(src, `https://${SEM_ENDERECO}`) : null;
  if (url?.protocol === 'http:' && location.protocol !== 'http:') {
    url.protocol = 'https:'; // old texts; the browser would refuse the plain one
  }
  const deFora = !!url && /^https?:$/.test(url.protocol) && url.origin !== location.origin;
  return deFora && url.hostname !== SEM_ENDERECO ? url.href : undefined;
}

/** The address of the first frame in the service's HTML. Parsing it apart loads and runs nothing. */
export function enderecoDoQuadro(html: string | null | undefined): string | undefined {
  const quadro = new DOMParser().parseFromString(html ?? '', 'text/html').querySelector('iframe');
  return enderecoSeguro(quadro?.getAttribute('src'));
}
