import { activityNamed } from '../../../e2e/screens/activityDetail.ts';
import { ask } from '../../../e2e/support/world.ts';
import { type Bench, median, report } from '../bench.ts';
import type { Phone } from '../phone.ts';
import { byTestId, type Sight } from '../probes.ts';

const TRIES = 3;

/** A run of four hours, with a sample each second of all that a watch measures. */
export default async function analysis(bench: Bench) {
  const world = await bench.createWorld({ accounts: { varied: { activityKinds: ['fourHours'] } } });
  const { activityId } = await activityNamed('Four hours')({ ask: (query) => ask(world, 'varied', query) });
  // With motion the cards wait for their turn to rise, which would hide the work in a pause.
  const phone = await bench.openPhone(world, { as: 'varied', motion: false });
  const more = phone.page.getByRole('button', { name: 'More Analysis' });
  const tries = [];

  for (let index = 0; index < TRIES; index++) {
    await phone.launch(byTestId('activity-name'), `/activities?activityId=${activityId}`);
    await more.waitFor();
    await phone.settle();
    await more.scrollIntoViewIfNeeded();
    let toChart = 0;
    const longest = await phone.longestTask(async () => {
      const chart = { selector: '[aria-label^="Heart Rate chart"] svg' };
      [toChart] = await Promise.all([answerToPaint(phone, chart), more.tap()]);
    });
    tries.push({ toChart, longest });
  }
  report('answer to a painted analysis of 14,400 samples', median(tries.map(({ toChart }) => toChart)), 'ms', 500);
  report('longest task meanwhile', median(tries.map(({ longest }) => longest)), 'ms');

  const { perSecond, slowShare } = await phone.frames(phone.scroll);
  report('frames a second while scrolling through the charts', perSecond, 'fps');
  report('frames above 25 ms', slowShare, '%');
}

/** From the last byte of the largest answer that comes meanwhile. */
const answerToPaint = ({ page }: Phone, sight: Sight) =>
  page.evaluate(async (awaited) => {
    const answers: PerformanceResourceTiming[] = [];
    const observer = new PerformanceObserver((list) => answers.push(...(list.getEntries() as typeof answers)));
    observer.observe({ type: 'resource' });
    const painted = await window.probes.whenPainted(awaited);
    const [largest] = [...answers, ...(observer.takeRecords() as typeof answers)]
      .filter(({ initiatorType }) => initiatorType === 'fetch')
      .sort((a, b) => b.decodedBodySize - a.decodedBodySize);
    return painted - largest!.responseEnd;
  }, sight);
