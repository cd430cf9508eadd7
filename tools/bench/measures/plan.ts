import { type Bench, medianOf, report } from '../bench.ts';
import { openLongPlan, PLAN } from '../longPlan.ts';

/** A locked week's picture moves once in this time. */
const ROUND_MS = 62_000;

/** Looking at a plan of 26 weeks. */
export default async function plan(bench: Bench) {
  const phone = await openLongPlan(bench);
  const { page } = phone;

  const toOpen = await medianOf(5, async () => {
    await page.getByTestId('activities-tab').tap();
    await phone.settle();
    return phone.pressToPaint(page.getByTestId('train-tab'), PLAN);
  });
  report('press on the Train tab to a painted plan', toOpen, 'ms', 100);

  await phone.settle();
  report('main thread while the plan is idle', await phone.idleShare(), '%', 2);

  const { perSecond, slowShare } = await phone.frames(phone.scroll);
  report('frames a second while scrolling through the weeks', perSecond, 'fps');
  report('frames above 25 ms', slowShare, '%');

  await phone.settle();
  report('main thread while idle among locked weeks', await phone.idleShare(ROUND_MS), '%', 2);
}
