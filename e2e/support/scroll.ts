import type { Locator } from 'playwright-core';

const STEP = 300;
/** A busy machine may be long in bringing the next page of a list. */
const LONGEST_SEARCH_MS = 90_000;

/** Runs in the page: moves the list under the middle of the window, and waits until that is drawn. */
export async function scrollList(by: number) {
  const scrolls = (box: Element) => /auto|scroll/.test(getComputedStyle(box).overflowY);
  let list = document.elementFromPoint(innerWidth / 2, innerHeight / 2);
  while (list && !scrolls(list)) list = list.parentElement;
  if (list) list.scrollTop += by;
  await new Promise((resolve) => setTimeout(resolve, 100));
  await new Promise(requestAnimationFrame);
}

/** Scrolls until the target is in the window, and gives it back: a list draws its rows only once they are near. */
export async function scrollTo(target: Locator, way: 'down' | 'up' = 'down'): Promise<Locator> {
  const limit = Date.now() + LONGEST_SEARCH_MS;
  while (Date.now() < limit) {
    if ((await target.count()) === 0) {
      await target.page().evaluate(scrollList, way === 'down' ? STEP : -STEP);
    } else {
      // A busy list may take the row away again, as the ones before it turn out higher than expected.
      const isInView = await target.scrollIntoViewIfNeeded({ timeout: 1000 }).then(
        () => true,
        () => false,
      );
      if (isInView) return target;
    }
  }
  throw new Error(`Nowhere in the list: ${target}`);
}
