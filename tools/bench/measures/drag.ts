import { touch } from '../../../e2e/support/touch.ts';
import type { ScreenAddress } from '../../../src/app/openScreen.ts';
import * as route from '../../../src/services/routes/names.ts';
import { type Bench, report } from '../bench.ts';
import { openLongPlan } from '../longPlan.ts';

/** Carries a card of the 26-week plan up and down the calendar, into the edge that scrolls it, and drops it. */
export default async function drag(bench: Bench) {
  const phone = await openLongPlan(bench);
  const { page } = phone;
  await page.evaluate((to) => window.device.openScreen!(to), {
    path: [route.ROUTE_SECURE_ROOT, route.ROUTE_TODAY_TAB, route.ROUTE_TRAINING_CALENDAR],
  } satisfies ScreenAddress);
  const nextMonday = page.getByRole('group', { name: 'Monday', exact: true }).nth(3);
  const card = nextMonday.getByRole('button', { name: /km/ });
  await card.waitFor();
  await phone.settle();

  const finger = await touch(card);
  await finger.rest(800);
  const { perSecond, slowShare } = await phone.frames(async () => {
    for (const y of [200, -200, 290, -200]) await finger.move({ y }, 60);
  });
  report('frames a second while a card is dragged', perSecond, 'fps', 58);
  report('frames above 25 ms', slowShare, '%');
  await finger.rest(500);
  report('longest task after its drop', await phone.longestTask(finger.lift), 'ms');
}
