import type { Locator } from 'playwright-core';

// A finger's gestures. For a plain tap there is Playwright's own `locator.tap()`; `click()` is a mouse, which no phone has.

interface Point {
  x: number;
  y: number;
}

/** How far to go; what is missing stays. */
type Way = Partial<Point>;

const FRAME_MS = 16;
const SWIPE_FRAMES = 6;
const DRAG_FRAMES = 20;
/** Long enough for any long press to begin, and for a finger to lose its speed. */
const REST_MS = 600;

async function middleOf(target: Locator): Promise<Point> {
  const box = await target.boundingBox();
  if (!box) throw new Error(`${target} isn't shown`);
  return { x: box.x + box.width / 2, y: box.y + box.height / 2 };
}

/** Puts a finger on the middle of the target and leaves it there: for what shows in the midst of a gesture. */
export async function touch(target: Locator) {
  const page = target.page();
  await target.scrollIntoViewIfNeeded();
  let at = await middleOf(target);
  const session = await page.context().newCDPSession(page);
  // The finger's own time: its speed is then the same on a busy machine, which delivers the events late.
  let time = Date.now();
  const send = (type: 'touchStart' | 'touchMove' | 'touchEnd') =>
    session.send('Input.dispatchTouchEvent', {
      type,
      touchPoints: type === 'touchEnd' ? [] : [at],
      timestamp: time / 1000,
    });

  await send('touchStart');
  return {
    async rest(ms: number) {
      // By the page's own timer: on a busy machine the lifted finger would overtake that of a long press.
      await page.evaluate((length) => new Promise((resolve) => setTimeout(resolve, length)), ms);
      time = Date.now();
    },
    async move(to: Way | Locator, frames = DRAG_FRAMES) {
      const from = at;
      const end = 'page' in to ? await middleOf(to) : { x: from.x + (to.x ?? 0), y: from.y + (to.y ?? 0) };
      for (let frame = 1; frame <= frames; frame++) {
        const part = frame / frames;
        at = { x: from.x + (end.x - from.x) * part, y: from.y + (end.y - from.y) * part };
        time += FRAME_MS;
        if (time > Date.now()) await page.waitForTimeout(time - Date.now());
        await send('touchMove');
      }
    },
    async lift() {
      await send('touchEnd');
      await session.detach();
    },
  };
}

export async function hold(target: Locator, ms = REST_MS): Promise<void> {
  const finger = await touch(target);
  await finger.rest(ms);
  await finger.lift();
}

/**
 * A quick stroke that lets go at full speed: `swipe(card, { x: -150 })`. Over pages keep it below half of one: a busy
 * browser guesses the finger ahead of its events, and a longer stroke could pass two.
 */
export async function swipe(target: Locator, way: Way): Promise<void> {
  const finger = await touch(target);
  await finger.move(way, SWIPE_FRAMES);
  await finger.lift();
}

/** Carries the target some way, or onto another, and lets go at rest. `holdMs` for what a long press picks up. */
export async function drag(target: Locator, to: Way | Locator, { holdMs = 0 } = {}): Promise<void> {
  const finger = await touch(target);
  await finger.rest(holdMs);
  await finger.move(to);
  await finger.rest(REST_MS);
  await finger.lift();
}
