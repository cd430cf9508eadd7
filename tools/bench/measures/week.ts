import { type Bench, median, report } from '../bench.ts';
import { openLongPlan } from '../longPlan.ts';

const BOX = '[data-testid="train-week-detail-screen"] [role="checkbox"][aria-label^="Monday"]:not([inert] *)';

/** Ticks a workout of a plan of 26 weeks off in the week view and opens it again, several times. */
export default async function week(bench: Bench) {
  const phone = await openLongPlan(bench);
  const title = phone.page.getByRole('heading', { name: 'Week 1', exact: true });
  await phone.scrollTo(title);
  report('press on a week to its painted workouts', await phone.pressToPaint(title, { selector: BOX }), 'ms');
  await phone.settle();

  const toPaint: number[] = [];
  for (const isChecked of [true, false, true, false, true]) {
    toPaint.push(
      await phone.pressToPaint(phone.page.locator(BOX), { selector: `${BOX}[aria-checked="${isChecked}"]` }),
    );
    await phone.settle();
  }
  report('press on a workout to its painted tick', median(toPaint), 'ms', 100);
}
