import { veteran } from '../../../e2e/screens/activities.ts';
import { type Bench, report } from '../bench.ts';
import { byTestId } from '../probes.ts';

const CARD = byTestId('activity-summary-card');

/** The Activities tab of a runner with 2,000 of them. Further pages load while the list scrolls. */
export default async function rows({ createWorld, openPhone }: Bench) {
  const phone = await openPhone(await createWorld(veteran.world), { as: veteran.as });
  const { page } = phone;
  await phone.launch(byTestId('activities-tab'));
  await phone.settle();
  report(
    'press on the Activities tab to a painted list',
    await phone.pressToPaint(page.getByTestId('activities-tab'), CARD),
    'ms',
  );
  await phone.settle();

  const list = await phone.frames(phone.scroll);
  report('frames a second while scrolling 2,000 activities', list.perSecond, 'fps', 58);
  report('frames above 25 ms', list.slowShare, '%', 1);

  await page.getByRole('tab', { name: 'Performance' }).tap();
  await page.getByRole('button', { name: 'Scroll to see previous weeks' }).tap();
  await phone.settle();
  const chart = await phone.frames(() => page.getByTestId('chart-plot').evaluate(scrollBack));
  report('frames a second while scrolling back through the weeks', chart.perSecond, 'fps');
  report('frames above 25 ms', chart.slowShare, '%');
}

/** Runs in the page: 20 points a frame, for three years. */
async function scrollBack(plot: Element) {
  for (let frame = 0; frame < 340; frame++) {
    plot.scrollLeft -= 20;
    await new Promise(requestAnimationFrame);
  }
}
