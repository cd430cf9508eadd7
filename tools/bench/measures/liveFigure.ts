import { nextRunOf } from '../../../e2e/screens/record.ts';
import { live } from '../../../e2e/support/run.ts';
import { ask } from '../../../e2e/support/world.ts';
import { type Bench, report } from '../bench.ts';
import { byTestId, RESUME } from '../probes.ts';

/** The workout's 45 steps take this long; the other laps are taken by hand. */
const WORKOUT_MS = 2_550_000;
const LAPS_BY_HAND = 105;
const RUN_MS = 5 * 3_600_000;
const WATCHED_MS = 15_000;
/** What this machine and browser ask for one new figure a second, to read the others against. */
const BARE_PAGE = '<h1>0</h1><script>setInterval(() => document.body.firstChild.firstChild.data++, 1000)</script>';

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
  const bare = await phone.idleShare(WATCHED_MS);
  report('main thread taken by a bare page with one figure', bare, '%');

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

  await phone.settle();
  report('  by the large figures', (await phone.idleShare(WATCHED_MS)) / bare, '×', 1.5);
  const opening = await phone.pressToPaint(page.getByTestId('laps-button'), byTestId('swipe-up-label'));
  await phone.settle();
  report('  by the list of laps', (await phone.idleShare(WATCHED_MS)) / bare, '×', 2);
  report('press on the laps button to the lap in progress', opening, 'ms');

  await page.getByTestId('laps-button').tap();
  await phone.settle();
  const pausing = await phone.pressToPaint(page.getByTestId('pause-resume-button'), RESUME);
  report('press on Pause to the word Resume', pausing, 'ms', 100);
}
