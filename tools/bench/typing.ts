import type { Locator } from 'playwright-core';

import { median, report } from './bench.ts';
import type { Phone } from './phone.ts';

/** Runs in the page: the times from the next key press to the frame with its letter, and to that after its last change. */
function watchKey() {
  const QUIET_MS = 400;
  const time = new Promise<{ letter: number; results: number }>((resolve) => {
    let pressed = 0;
    const painted: number[] = [];
    let quiet: ReturnType<typeof setTimeout>;
    const changed = () => {
      requestAnimationFrame(() => setTimeout(() => painted.push(performance.now() - pressed)));
      clearTimeout(quiet);
      quiet = setTimeout(() => {
        observer.disconnect();
        resolve({ letter: painted[0]!, results: painted.at(-1)! });
      }, QUIET_MS);
    };
    // A list also lets go of cards out of sight, a little later.
    const isSeen = ({ type, addedNodes }: MutationRecord) =>
      type === 'characterData' || [...addedNodes].some((node) => node.textContent);
    const observer = new MutationObserver((changes) => changes.some(isSeen) && changed());
    const onKey = ({ timeStamp }: Event) => {
      pressed = timeStamp;
      observer.observe(document.body, { subtree: true, childList: true, characterData: true });
      changed();
    };
    addEventListener('keydown', onKey, { capture: true, once: true });
  });
  return { time };
}

/** Types each text into an empty search field, and prints how long its letters and the results take. */
export async function reportTyping({ page, settle }: Phone, field: Locator, texts: string[], results: string) {
  const letters: number[] = [];
  const times: number[] = [];
  await field.tap();
  for (const text of texts) {
    await field.fill('');
    await settle();
    for (const key of text) {
      const watch = await page.evaluateHandle(watchKey);
      await page.keyboard.press(key);
      const painted = await watch.evaluate(({ time }) => time);
      letters.push(painted.letter);
      times.push(painted.results);
    }
  }
  report('the slowest key press to its letter', Math.max(...letters), 'ms', 50);
  report(`key press to the painted ${results}`, median(times), 'ms', 50);
  report(`the slowest key press to the painted ${results}`, Math.max(...times), 'ms', 50);
}
