import { clock } from './clock';

/** Waits for this long, and fails then. The work itself goes on. */
export async function withinTime<T>(
  limitMs: number,
  work: Promise<T>,
  failure = () => new Error(`Timeout after ${limitMs} ms`),
): Promise<T> {
  let timer: number | undefined;
  const timeUp = new Promise<never>((_, reject) => {
    timer = clock.setTimeout(() => reject(failure()), limitMs);
  });
  try {
    return await Promise.race([work, timeUp]);
  } finally {
    clock.clearTimeout(timer);
  }
}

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
