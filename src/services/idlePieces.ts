import { system } from '@/platform/system';

const PIECE = 500;

/** Goes through a long list a piece at a time, and then finishes, whenever the app has nothing else to do. */
export function inIdlePieces<Item>(
  items: readonly Item[],
  act: (piece: readonly Item[]) => void,
  finish?: () => void,
): () => void {
  let isStopped = false;
  async function work() {
    for (let start = 0; start < items.length; start += PIECE) {
      await system.untilIdle();
      if (isStopped) return;
      act(items.slice(start, start + PIECE));
    }
    if (!finish) return;
    await system.untilIdle();
    if (!isStopped) finish();
  }
  void work();
  return () => void (isStopped = true);
}
