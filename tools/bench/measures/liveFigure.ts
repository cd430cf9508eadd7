import { nextRunOf } from '../../../e2e/screens/record.ts';
import { live } from '../../../e2e/support/run.ts';
import { ask } from '../../../e2e/support/world.ts';
import { type Bench, report } from '../bench.ts';
import type { Phone } from '../phone.ts';
import { byTestId, RESUME } from '../probes.ts';

/** The workout's 45 steps take this long; the other laps are taken by hand. */
const WORKOUT_MS = 2_550_000;
const LAPS_BY_HAND = 105;
const RUN_MS = 5 * 3_600_000;
const WATCHED_MS = 15_000;
/** What this machine and browser ask for any change at all, to read the others against. */
const BARE_PAGE = '<h1>0</h1><script>setInterval(() => document.body.firstChild.firstChild.data++, 700)</script>';

/** The record screen five hours and 150 laps into a run, while the runner goes on. */
export default async function liveFigure({ createWorld, openPhone }: Bench) {
  const world = await createWorld({
    config: { tokenSeconds: 86_400 },
    accounts: { ana: { nextRuns: ['manySteps'], profile: { countdownTime: 0 } } },
  });
  const params = await nextRunOf({ ask: (query) => ask(world, 'ana', query), now: world.now });
  const phone = await openPhone(world, { as: 'ana' });
  const { page } = phone;
  await page.setContent(BARE_PAGE);
  const bare = await costOfUpdate(phone);
  report('main thread per update of a bare page’s one figure', bare, 'ms');

  await phone.launch(byTestId('train-tab'));
  await page.evaluate((to) => window.device.openScreen!(to), {
    path: ['RecordActivityStack', 'RecordActivityHome'],
    params,
  });
  await page.getByTestId('next-step-value').waitFor();
  await page.getByTestId('start-button').tap();
  await page.getByTestId('lap-button').waitFor();

  await page.evaluate(() => window.device.location.play());
  await phone.atFullSpeed(async () => {
    await live(page, WORKOUT_MS);
    for (let lap = 0; lap < LAPS_BY_HAND; lap++) {
      await live(page, (RUN_MS - WORKOUT_MS) / LAPS_BY_HAND);
      // As a screen reader presses it, which needs no holding.
      await page.getByTestId('lap-button').dispatchEvent('click');
    }
    await live(page, 10_000);
  });

  report('  of the large figures', (await costOfUpdate(phone)) / bare, '×', 1.5);
  const opening = await phone.pressToPaint(page.getByTestId('laps-button'), byTestId('swipe-up-label'));
  report('  of the list of laps', (await costOfUpdate(phone)) / bare, '×', 2);
  report('press on the laps button to the lap in progress', opening, 'ms');

  await page.getByTestId('laps-button').tap();
  await phone.settle();
  const pausing = await phone.pressToPaint(page.getByTestId('pause-resume-button'), RESUME);
  report('press on Pause to the word Resume', pausing, 'ms', 100);
}

/** All that the app does meanwhile, the recorder's own work too, shared out among the times that the screen changed. */
async function costOfUpdate({ page, settle, busyTime }: Phone) {
  await settle();
  const updates = await page.evaluateHandle(() => {
    const seen = { count: 0 };
    new MutationObserver(() => seen.count++).observe(document.body, { subtree: true, characterData: true });
    return seen;
  });
  const busy = await busyTime(() => page.waitForTimeout(WATCHED_MS));
  return busy / (await updates.jsonValue()).count;
}
