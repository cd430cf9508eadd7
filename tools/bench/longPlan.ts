import { ask } from '../../e2e/support/world.ts';
import { addDays, dayOf, mondayOf } from '../../src/services/calendarDay.ts';
import type { Bench } from './bench.ts';

const WEEKS = 26;

/** The card at the top of the plan's overview, and the link that opens it. */
export const PLAN = {
  selector: '[data-testid="train-plan-overview-screen"] [role="button"]',
  text: 'Plan Introduction',
};
export const PLAN_LINK = '/planOverview';

/** A phone whose runner has just begun the longest plan that there is: a marathon, six days a week. */
export async function phoneWithLongPlan({ createWorld, openPhone }: Bench) {
  const world = await createWorld({ config: { planSeconds: 0 } });
  const start = mondayOf(dayOf(world.now));
  const input = {
    runningModelVersion: 'V2',
    ability: 'ADVANCED',
    days: '["MONDAY","TUESDAY","WEDNESDAY","THURSDAY","SATURDAY","SUNDAY"]',
    numberOfDays: '6',
    planDistance: '42.20',
    planStartDate: start,
    raceDate: addDays(start, 7 * WEEKS - 1),
  };
  const order = 'mutation ($input: CreateSubOrderInputV2!) { createSubOrderV2(input: $input) { id } }';
  await ask(world, 'ana', order, { input });
  return openPhone(world, { as: 'ana' });
}

/** The same, at rest on the plan's overview. */
export async function openLongPlan(bench: Bench) {
  const phone = await phoneWithLongPlan(bench);
  await phone.launch(PLAN, PLAN_LINK);
  await phone.settle();
  return phone;
}
