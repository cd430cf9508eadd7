import { live } from '../../../e2e/support/run.ts';
import { type Bench, report } from '../bench.ts';
import type { Phone } from '../phone.ts';
import { byTestId, RESUME } from '../probes.ts';

const WATCHED_MS = 15_000;
/** The simulated machine reports twice a second. */
const REPORTS = WATCHED_MS / 500;

/** A free run on a machine that the app reads and drives, in its first minute and in its third hour. */
export default async function treadmill({ createWorld, openPhone }: Bench) {
  const phone = await openPhone(await createWorld({ config: { tokenSeconds: 86_400 } }), { as: 'ana' });
  const { page } = phone;
  const press = (name: string) => page.getByRole('button', { name, exact: true }).tap();
  await phone.launch(byTestId('train-tab'));
  await page.evaluate((to) => window.device.openScreen!(to), { path: ['RecordActivityStack', 'RecordTreadmillHome'] });
  for (const name of ['Connect Treadmill', 'I acknowledge', 'Connect Treadmill']) await press(name);
  await page.getByText(/^FullControl/).tap();
  await page.getByText('Speed Control').waitFor();
  for (const name of ['Done', 'Start', 'I acknowledge']) await press(name);
  await page.getByTestId('lap-button').waitFor();
  await page.evaluate(() => window.device.bluetooth.setSpeed(12));
  await live(page, 20_000);

  const early = await costOfReport(phone);
  await phone.atFullSpeed(() => live(page, 2.5 * 3_600_000));
  const late = await costOfReport(phone);
  report('main thread per report in the first minute', early, 'ms');
  report('  in the third hour', late, 'ms', Math.round(early * 1.5));

  const pausing = await phone.pressToPaint(page.getByTestId('pause-resume-button'), RESUME);
  report('press on Pause to the word Resume', pausing, 'ms', 100);
}

/** All that the app does meanwhile: decoding, counting, storing, the stopwatch's ticks and the screen. */
async function costOfReport({ page, settle, busyTime }: Phone) {
  await settle();
  return (await busyTime(() => page.waitForTimeout(WATCHED_MS))) / REPORTS;
}
