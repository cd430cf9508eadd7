import type { Page } from 'playwright-core';

/** Seconds per kilometre. */
const PACE = 300;

/** Lives through this time on the phone's clock, in slices: what the app asks for meanwhile mustn't come hours late. */
export const live = (page: Page, ms: number): Promise<void> =>
  page.evaluate(async (time) => {
    const SLICE_MS = 20_000;
    for (let left = time; left > 0; left -= SLICE_MS) {
      window.device.clock.advance(Math.min(left, SLICE_MS));
      await new Promise((resolve) => setTimeout(resolve));
    }
  }, ms);

/** The simulated runner covers this way at 5:00 a kilometre, and then stands. */
export async function run(page: Page, metres: number): Promise<void> {
  await page.evaluate((leg) => window.device.location.play({ legs: [leg] }), { metres, pace: PACE });
  await live(page, metres * PACE);
}
