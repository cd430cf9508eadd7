const hostOf = (address: string) => new URL(address).hostname;

/**
 * Whether somebody else has answered in our server's place: a café's sign-in page, a proxy's notice, a page that tells of
 * maintenance. They come with status 200, too, so look here before deleting what the server is thought to have. The type
 * alone says little: many servers call a plain "OK" HTML.
 */
export function isWebPage(address: string, { url, headers }: Response, text: string): boolean {
  if (url && hostOf(url) !== hostOf(address)) return true;
  const isHtml = /html/i.test(headers.get('content-type') ?? '') || /<(!doctype html|html|head|body)\b/i.test(text);
  return isHtml && /<[a-z!]/i.test(text);
}
