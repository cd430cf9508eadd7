import { once } from 'node:events';
import { type AddressInfo, createServer, type Server } from 'node:net';

/** Takes a port until it is released; fails where somebody else has it. */
async function take(port: number, host?: string): Promise<Server> {
  const server = createServer((socket) => socket.destroy());
  await once(server.listen({ port, host, ipv6Only: host === '::' }), 'listening');
  return server;
}

const release = (server: Server) => new Promise((done) => server.close(done));

/** A port that nobody uses: two runs side by side must not answer each other. */
export async function freePort(): Promise<number> {
  const server = await take(0);
  const { port } = server.address() as AddressInfo;
  await release(server);
  return port;
}

/** "localhost" may lead to either kind of address, and some systems let a second program in beside the first. */
const ADDRESSES = ['127.0.0.1', '::1', '0.0.0.0', '::'];
const MISSING_ADDRESS = ['EADDRNOTAVAIL', 'EAFNOSUPPORT'];

/** Whoever holds a port may never answer, so this tries to take it. */
async function isFree(port: number): Promise<boolean> {
  for (const host of ADDRESSES) {
    try {
      await release(await take(port, host));
    } catch (error) {
      if (!MISSING_ADDRESS.includes((error as NodeJS.ErrnoException).code ?? '')) return false;
    }
  }
  return true;
}

/** So many programs of this kind fit side by side. */
export const PORT_RANGE = 30;

/**
 * Looks from these two ports on for a pair that is free: they move on together. The first stays taken until it is
 * released, so that nobody else finds the same pair meanwhile.
 */
export async function claimPorts(first: number, second: number) {
  for (let step = 0; step < PORT_RANGE; step++) {
    const ports = [first + step, second + step] as const;
    if (!(await isFree(ports[0])) || !(await isFree(ports[1]))) continue;
    const claim = await take(ports[0], '127.0.0.1').catch(() => null);
    if (claim) return { ports, release: () => release(claim) };
  }
  throw new Error(`No port from ${first} to ${first + PORT_RANGE - 1} is free.`);
}
