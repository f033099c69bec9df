/** The web page of an event or a course, opened for the person to whom the token belongs. */
export function linkComToken(link: string, token = ''): string {
  const [pagina] = link.split('#');
  return `${pagina}${pagina.includes('?') ? '&' : '?'}t=${encodeURIComponent(token)}${link.slice(pagina.length)}`;
}
