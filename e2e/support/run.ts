import type { Page } from 'playwright-core';

/** Seconds per kilometre. */
const PACE = 300;

/** The simulated runner covers this way at 5:00 a kilometre and then stands; the phone's clock jumps along. */
export const run = (page: Page, metres: number): Promise<void> =>
  page.evaluate(
    (leg) => {
      window.device.location.play({ legs: [leg] });
      window.device.clock.advance(leg.metres * leg.pace);
    },
    { metres, pace: PACE },
  );
