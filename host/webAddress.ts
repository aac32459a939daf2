/** The whole address of a web page; nothing for scripts, files and addresses of other apps. */
export function webAddress(url: unknown): string | undefined {
  if (typeof url !== 'string' || !URL.canParse(url, location.href)) return undefined;
  const { protocol, href } = new URL(url, location.href);
  return protocol === 'http:' || protocol === 'https:' ? href : undefined;
}
