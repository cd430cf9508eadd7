import { network } from './network';

/**
 * What has begun without a signal may hang, and fail only once that is back. Whoever waited for the signal has joined it by
 * then and doesn't ask again, so it is tried once more.
 */
export async function withReconnect<T>(work: () => Promise<T>): Promise<T> {
  let isBack = false;
  const stop = network.onChange((state) => {
    isBack ||= state === 'online';
  });
  try {
    return await work();
  } catch (error) {
    if (!isBack) throw error;
  } finally {
    stop();
  }
  return withReconnect(work);
}
