/**
 * The SDK addresses the hosted pages by HTTPS, which a stand-in on the developer's machine doesn't speak. Gives what
 * corrects an address, and does so for requests too.
 */
export function reachStandIn(domain: string): (address: string) => string {
  const correct = (address: string) =>
    address.startsWith(`https://${domain}/`) ? address.replace('https:', 'http:') : address;
  const send = globalThis.fetch;
  globalThis.fetch = (input, init) => send(typeof input === 'string' ? correct(input) : input, init);
  return correct;
}
