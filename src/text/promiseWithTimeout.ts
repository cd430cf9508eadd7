import { clock } from '@/platform/clock';

/** Fails when the work takes too long. The work itself goes on. */
export function promiseWithTimeout<T>(
  work: Promise<T>,
  ms: number,
  error: Error = new Error('Promise timed out'),
): Promise<T> {
  return new Promise((resolve, reject) => {
    const timer = clock.setTimeout(() => reject(error), ms);
    work.then(resolve, reject).finally(() => clock.clearTimeout(timer));
  });
}
