import { type Bench, medianOf, report } from '../bench.ts';
import { longPlanWorld } from '../longPlan.ts';

/** A Thursday, on which she runs. */
const NOW = '2026-03-05T12:00:00Z';
/** Under the week's menu: her one-off run would show without the plan too. */
const WORKOUT = {
  selector: '[data-testid="today-home-screen"]:has([aria-expanded]) [data-testid^="workout-overview-card"]',
};

/** The first screen of the day, with a plan of 26 weeks stored. */
export default async function today(bench: Bench) {
  const phone = await bench.openPhone(await longPlanWorld(bench, NOW), { as: 'ana' });
  const relaunch = async () => {
    const shown = await phone.launch(WORKOUT);
    await phone.settle();
    return shown;
  };
  await relaunch();
  report('relaunch to today’s painted workout', await medianOf(5, relaunch), 'ms', 1500);
  report('main thread while Today is idle', await phone.idleShare(), '%', 2);
}
