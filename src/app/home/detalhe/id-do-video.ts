import { getConfig } from '@core/config/configuracao';

/**
 * The id in an address of the video platform: what follows the mark furthest to the right; undefined without one.
 */
export function getIdByYoutubeVideo(endereco: string): string | undefined {
  const linkCurto = `${getConfig().videoHostCurto.replaceAll('.', '\\.')}/`;
  return new RegExp(`.*(?:${linkCurto}|vi?/|embed/|u/\\w/|[?&]vi?=)([^#&?]*)`).exec(endereco)?.[1];
}
