import { type Bench, median, report } from '../bench.ts';
import { openLongPlan } from '../longPlan.ts';

/** Ticks the first week of 26 off and opens it again, several times. */
export default async function tick(bench: Bench) {
  const phone = await openLongPlan(bench);
  const box = phone.page.getByRole('checkbox', { name: 'Week 1', exact: true });
  await phone.scrollTo(box);

  const toPaint: number[] = [];
  const longest: number[] = [];
  for (const isChecked of [true, false, true, false, true]) {
    const answer = { selector: `[role="checkbox"][aria-label="Week 1"][aria-checked="${isChecked}"]` };
    longest.push(await phone.longestTask(async () => toPaint.push(await phone.pressToPaint(box, answer))));
  }
  report('press on a week to its painted tick', median(toPaint), 'ms', 100);
  report('longest task after a tick', median(longest), 'ms', 100);
}
