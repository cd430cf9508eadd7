import type { Locator } from 'playwright-core';

const STEP = 300;
const MOST_STEPS = 100;

/** Scrolls down until the target is in the window: a list draws its rows only once they are near. */
export async function scrollTo(target: Locator): Promise<void> {
  const page = target.page();
  const { width, height } = page.viewportSize()!;
  await page.mouse.move(width / 2, height / 2);
  for (let steps = 0; steps < MOST_STEPS && (await target.count()) === 0; steps++) {
    await page.mouse.wheel(0, STEP);
    await page.waitForTimeout(100);
  }
  await target.scrollIntoViewIfNeeded();
}
