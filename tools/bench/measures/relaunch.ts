import { type Bench, medianOf, report } from '../bench.ts';
import { openLongPlan, PLAN, PLAN_LINK } from '../longPlan.ts';

/** A signed-in runner opens the app again: the code is cached and the plan is stored. */
export default async function relaunch(bench: Bench) {
  const phone = await openLongPlan(bench);
  const time = await medianOf(5, async () => {
    const shown = await phone.launch(PLAN, PLAN_LINK);
    await phone.settle();
    return shown;
  });
  report('relaunch to a painted plan of 26 weeks', time, 'ms', 1500);
}
