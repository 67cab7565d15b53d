/** What a promotion's button opens, or nothing for what would run in the app itself. Its authors leave out the scheme, too. */
export function readLink(text: string): URL | undefined {
  const link = text.trim();
  if (!link) return undefined;
  const address = new URL(/^[\w-]+\./.test(link) ? `https://${link}` : link, document.baseURI);
  return ['javascript:', 'data:'].includes(address.protocol) ? undefined : address;
}
