import { once } from 'node:events';
import { type AddressInfo, createServer } from 'node:net';

/** A port that nobody uses: two runs side by side must not answer each other. */
export async function freePort(): Promise<number> {
  const server = createServer().listen(0);
  await once(server, 'listening');
  const { port } = server.address() as AddressInfo;
  server.close();
  return port;
}

/** "localhost" may lead to either kind of address, and some systems let a second program in beside the first. */
const ADDRESSES = ['127.0.0.1', '::1', '0.0.0.0', '::'];
const MISSING_ADDRESS = ['EADDRNOTAVAIL', 'EAFNOSUPPORT'];

async function canListen(port: number, host: string): Promise<boolean> {
  const server = createServer();
  try {
    await once(server.listen({ port, host, ipv6Only: host === '::' }), 'listening');
    server.close();
    await once(server, 'close');
    return true;
  } catch (error) {
    return MISSING_ADDRESS.includes((error as NodeJS.ErrnoException).code ?? '');
  }
}

async function isFree(port: number): Promise<boolean> {
  for (const host of ADDRESSES) if (!(await canListen(port, host))) return false;
  return true;
}

/** So many programs of this kind fit side by side. */
export const PORT_RANGE = 30;

/**
 * Looks from these ports on for a set that is free: they move on together. It only tries to listen, since whoever holds
 * a port may never answer. The first stays taken until it is released, so that nobody else finds the same set meanwhile.
 */
export async function claimPorts(first: number, ...others: number[]) {
  for (let step = 0; step < PORT_RANGE; step++) {
    const ports = [first, ...others].map((port) => port + step);
    if ((await Promise.all(ports.map(isFree))).includes(false)) continue;
    const claim = createServer((socket) => socket.destroy()).listen(ports[0], '127.0.0.1');
    const isOurs = await once(claim, 'listening').then(
      () => true,
      () => false,
    );
    if (isOurs) return { ports, release: () => new Promise((done) => claim.close(done)) };
  }
  throw new Error(`No port from ${first} to ${first + PORT_RANGE - 1} is free.`);
}
