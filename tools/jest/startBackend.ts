import { startBackend } from '../../e2e/support/backend.ts';

/** One backend for all test files: each test has a world of its own there. */
export default async function start(): Promise<void> {
  const { address, stop } = await startBackend();
  process.env.TEST_BACKEND = address;
  Object.assign(globalThis, { stopTestBackend: stop });
}
