import { bluetooth } from '@/platform/bluetooth';

import { characteristics } from '../../ble/protocol';
import { createRig, expectToMatch, restAt, watchCounters } from './testing/rig';

/** Where the elapsed seconds lie in the simulated machine's records. */
const TIME_AT = 23;

/** Ten minutes of a machine whose reports are held up at the end of each, and then come all at once. */
async function runWith({ heldUp, clockStep }: { heldUp: number; clockStep: number }) {
  const { monitor } = bluetooth;
  let waiting: (() => void)[] | undefined;
  const release = () => {
    const late = waiting ?? [];
    waiting = undefined;
    late.forEach((tell) => tell());
  };
  jest.spyOn(bluetooth, 'monitor').mockImplementation((id, from, listener) =>
    monitor(id, from, (value) => {
      if (from.characteristic !== characteristics.TREADMILL_DATA) return listener(value);
      const seconds = value[TIME_AT]! + value[TIME_AT + 1]! * 256;
      const shown = seconds - (seconds % clockStep);
      const tell = () => listener([...value.slice(0, TIME_AT), shown % 256, Math.floor(shown / 256)]);
      if (waiting) waiting.push(tell);
      else tell();
    }),
  );

  const rig = createRig();
  await rig.begin([restAt(10, 175), restAt(14, 120), restAt(9, 3600)], 'used');
  const truth = { metres: 0, seconds: 0 };
  let counted = watchCounters(rig);
  const interrupt = async (interruption: () => unknown, goOn: () => unknown) => {
    truth.metres += counted().metres;
    truth.seconds += counted().seconds;
    await interruption();
    await rig.pass(10);
    release();
    await goOn();
    counted = watchCounters(rig);
  };
  const connectAgain = async () => {
    await rig.connect('used');
    await rig.do.resumeWithDevice();
  };

  for (let minute = 1; minute <= 10; minute++) {
    await rig.pass(60 - heldUp);
    if (heldUp) waiting = [];
    await rig.pass(heldUp / 2);
    if (minute === 5) await interrupt(rig.do.pause, rig.do.resume);
    if (minute === 7) await interrupt(rig.machine.loseLink, connectAgain);
    if (minute === 9) {
      await rig.relaunch();
      release();
      await connectAgain();
    }
    await rig.pass(heldUp / 2);
    release();
  }
  await rig.pass(1);
  truth.metres += counted().metres;
  truth.seconds += counted().seconds;
  return { run: await rig.finish(), truth };
}

test.each([
  ['reports that are held up for ten seconds in each minute', { heldUp: 10, clockStep: 1 }],
  ['a clock that moves in steps of five seconds', { heldUp: 0, clockStep: 5 }],
])('%s lose neither time nor way, whatever comes in between', async (_, trouble) => {
  const { run, truth } = await runWith(trouble);
  expectToMatch(run.summary, truth);
  expect(run.laps.slice(0, 2).map(({ movingTime }) => Math.round(movingTime / 5000) * 5)).toEqual([175, 120]);
});

test('a timed step lasts to its end', async () => {
  const rig = createRig();
  await rig.begin([restAt(5, 600), restAt(8, 60)]);
  await rig.pass(599.5);
  expect(rig.state.currentStepIndex).toBe(0);
  await rig.pass(0.5);
  expect(rig.state.laps.map(({ movingTime }) => movingTime)).toEqual([600_000]);
});
