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

/** Among so many ports each program of a checkout looks for its own. */
export const PORT_RANGE = 30;

/** The first of a range that is free. It only tries to listen, since whoever holds a port may never answer. */
export async function firstFreePort(first: number): Promise<number> {
  for (let port = first; port < first + PORT_RANGE; port++) {
    const isFree = async () => {
      for (const host of ADDRESSES) if (!(await canListen(port, host))) return false;
      return true;
    };
    if (await isFree()) return port;
  }
  throw new Error(`All ports from ${first} to ${first + PORT_RANGE - 1} are taken.`);
}
