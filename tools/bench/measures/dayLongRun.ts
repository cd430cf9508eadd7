import * as route from '../../../src/services/routes/names.ts';
import { type Bench, report } from '../bench.ts';
import type { Phone } from '../phone.ts';
import { byTestId } from '../probes.ts';

/** 24 hours and 150 km, with a fix every 5 m. */
const FIXES = 30_000;
const FIX_METRES = 5;
const FIX_MS = 2880;
const SAMPLE = 1000;
const MB = 1024 * 1024;

/** Only the fixes move the run on, as on Android in a pocket. Each is drawn, unless they are only to be got through. */
const sendFixes = ({ page }: Phone, from: number, count: number, isDrawn: boolean) =>
  page.evaluate(
    async ({ first, end, metres, ms, waits }) => {
      const { clock, location } = window.device;
      clock.stop();
      const began = { time: performance.now(), bytes: window.device.bytesStored };
      for (let index = first; index < end; index++) {
        clock.set(clock.state().simulated + ms);
        location.send({ latitude: 50 + (index * metres) / 111_195, longitude: 0, altitude: 40, speed: 1.7 });
        if (waits) await undefined;
      }
      return { ms: performance.now() - began.time, bytes: window.device.bytesStored - began.bytes };
    },
    { first: from, end: from + count, metres: FIX_METRES, ms: FIX_MS, waits: isDrawn },
  );

/** Runs in the page. The restore is one piece of work, which begins with reading the first waypoints. */
function timeRestore() {
  const { parse } = JSON;
  JSON.parse = (text, reviver) => {
    if (String(text).startsWith('{"waypoints"')) {
      JSON.parse = parse;
      const start = performance.now();
      queueMicrotask(() => performance.measure('restore', { start }));
    }
    return parse(text, reviver);
  };
}

/** Kills the app and launches it again, until it shows the run with this distance. */
async function relaunch(phone: Phone, kilometres: string) {
  await phone.page.evaluate(() => window.device.clock.run());
  await phone.settle();
  await phone.page.reload({ waitUntil: 'commit' });
  const painted = await phone.whenPainted(byTestId('distance-metric-text', kilometres));
  await phone.settle();
  return { painted, restored: await phone.page.evaluate(() => performance.getEntriesByName('restore')[0]!.duration) };
}

/** Records a whole day on the record screen. */
export default async function dayLongRun(bench: Bench) {
  const world = await bench.createWorld({ accounts: { ana: { profile: { countdownTime: 0, autoPause: false } } } });
  const phone = await bench.openPhone(world, { as: 'ana' });
  const { page } = phone;
  await phone.launch(byTestId('train-tab'));
  await page.evaluate(
    (path) => window.device.openScreen!({ path }),
    [route.ROUTE_RECORD_STACK, route.ROUTE_RECORD_HOME],
  );
  await page.evaluate(() => window.device.location.set({ tunnel: true }));
  await phone.settle();
  await page.getByTestId('start-button').tap();
  await page.getByRole('button', { name: 'Pause' }).waitFor();
  await phone.settle();

  await page.addInitScript(timeRestore);

  // Both samples follow a launch, or the last would have the advantage of code that the browser has optimised.
  await sendFixes(phone, 0, 1, true);
  const short = await relaunch(phone, '0.00');
  const first = await sendFixes(phone, 1, SAMPLE, true);
  const middle = await sendFixes(phone, 1 + SAMPLE, FIXES - 2 * SAMPLE, false);
  await relaunch(phone, '145.0');
  const last = await sendFixes(phone, 1 + FIXES - SAMPLE, SAMPLE, true);
  const long = await relaunch(phone, '150.0');

  report('a fix, of the first thousand', first.ms / SAMPLE, 'ms');
  report('time of the last thousand fixes against the first', (100 * last.ms) / first.ms, '%', 120);
  report('bytes of the last thousand fixes against the first', (100 * last.bytes) / first.bytes, '%', 120);
  report('written for a fix, of the last thousand', last.bytes / SAMPLE / 1024, 'KB');
  report('written in 24 hours and 150 km', (first.bytes + middle.bytes + last.bytes) / MB, 'MB');
  report('replaying them', first.ms + middle.ms + last.ms, 'ms');
  report('restoring them', long.restored, 'ms', 1000);
  report('relaunch to a painted run of one fix', short.painted, 'ms');
  report('relaunch to a painted run of 150 km', long.painted, 'ms');
}
