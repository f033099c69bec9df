import { getConfig } from '@core/config/configuracao';

/**
 * The id in an address of the video platform: what follows the last known marker, such as "embed/". Without any marker
 * it is undefined.
 */
export function getIdByYoutubeVideo(endereco: string): string | undefined {
  const linkCurto = `${getConfig().videoHostCurto.replaceAll('.', '\\.')}/`;
  return new RegExp(`.*(?:${linkCurto}|vi?/|embed/|u/\\w/|[?&]vi?=)([^#&?]*)`).exec(endereco)?.[1];
}
