import { clock } from '@/platform/clock';

/**
 * Asks again and again, never twice at a time, however slow the line. `pauseAfter` gives the milliseconds after so many
 * questions, 0 at first. Gives the function that ends it.
 */
export function poll(ask: (count: number) => Promise<unknown>, pauseAfter: (count: number) => number): () => void {
  let count = 0;
  let isOver = false;
  let timer = clock.setTimeout(async function askAndWait() {
    count += 1;
    await ask(count);
    if (!isOver) timer = clock.setTimeout(askAndWait, pauseAfter(count));
  }, pauseAfter(count));
  return () => {
    isOver = true;
    clock.clearTimeout(timer);
  };
}
