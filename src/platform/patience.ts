import { clock } from './clock';

/** Gives a request up after this time. Android itself waits for ever on a line that has gone quiet. */
export async function withPatience<T>(limitMs: number, request: (signal: AbortSignal) => Promise<T>): Promise<T> {
  const patience = new AbortController();
  const timer = clock.setTimeout(() => patience.abort(), limitMs);
  try {
    return await request(patience.signal);
  } finally {
    clock.clearTimeout(timer);
  }
}
