import { Capacitor } from '@capacitor/core';

const PLATAFORMA = /(^|\.)(youtube(-nocookie)?\.com|youtu\.be)$/;
const SITE = 'https://www.youtube.com';

export interface VideoDaPlataforma {
  /** The page that shows the video to whoever comes from outside. The player's own address refuses to. */
  pagina: string;
  /** Channels and playlists have none. */
  imagem?: string;
}

/** What an address of the video platform shows, most often that of a player; undefined for the addresses of others. */
export function videoDaPlataforma(endereco: string | null | undefined): VideoDaPlataforma | undefined {
  const url = endereco ? URL.parse(endereco) : null;
  if (!url || !PLATAFORMA.test(url.hostname)) {
    return undefined;
  }
  const [, id] = /^\/embed\b\/?([\w-]*)/.exec(url.pathname) ?? [];
  const { channel, list, start } = Object.fromEntries(url.searchParams);
  if (id === 'live_stream' && channel) {
    return { pagina: `${SITE}/channel/${encodeURIComponent(channel)}/live` };
  }
  if ((id === '' || id === 'videoseries') && list) {
    return { pagina: `${SITE}/playlist?${new URLSearchParams({ list })}` };
  }
  if (!id) {
    return { pagina: url.href };
  }
  const consulta = new URLSearchParams({ v: id, ...(start && { t: start }) });
  return { pagina: `${SITE}/watch?${consulta}`, imagem: `https://i.ytimg.com/vi/${id}/hqdefault.jpg` };
}

/**
 * The video of a player that refuses to play here. The platform wants to know the site around its player, which an
 * iPhone's application can't tell.
 */
export function videoSemPlayer(player: string | null | undefined): VideoDaPlataforma | undefined {
  return Capacitor.getPlatform() === 'ios' ? videoDaPlataforma(player) : undefined;
}
