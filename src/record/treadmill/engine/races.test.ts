/** Presses in any order on a machine that is slow to take its commands, cut short at any moment. */
import { bluetooth } from '@/platform/bluetooth';
import { clock } from '@/platform/clock';
import { simulatedDevice } from '@/platform/simulator';

import { OpCode } from '../../ble/protocol';
import { createRig, plannedWith, restAt, type Rig, runAt, settle } from './testing/rig';

const ROUNDS = 100;
const STEPS = [runAt(14, 12, { treadIncline: true }), restAt(5, 2), runAt(16, 12), runAt(9, 400)];

const PRESSES: ((rig: Rig) => unknown)[] = [
  (rig) => rig.do.pause(),
  (rig) => rig.do.resume(),
  (rig) => rig.do.lap(),
  (rig) => rig.do.adjustDeviceSetting('SPEED', true, 3),
  (rig) => rig.do.adjustDeviceSetting('INCLINE', true),
  (rig) => rig.machine.press('pause'),
  (rig) => rig.machine.press('start'),
  (rig) => rig.machine.refuse(1),
];

const ENDINGS = {
  'the safety key': (rig: Rig) => rig.machine.press('safetyKey'),
  'the end of the run': (rig: Rig) => rig.do.stop(),
};

function dice(round: number) {
  let seed = round * 7919;
  return (limit: number) => (seed = (seed * 48271) % 2147483647) % limit;
}

afterEach(() => jest.restoreAllMocks());

test.each(Object.entries(ENDINGS))(
  'after %s the belt is told nothing but to stop',
  async (_, end) => {
    const { write } = bluetooth;
    const writes = jest.spyOn(bluetooth, 'write');

    for (let round = 1; round <= ROUNDS; round++) {
      const upTo = dice(round);
      writes.mockImplementation(async (...command) => {
        await new Promise<void>((resolve) => clock.setTimeout(resolve, upTo(400)));
        await write(...command);
      });

      const rig = createRig();
      await rig.do.initialiseWorkout(plannedWith(STEPS));
      await rig.connect(round % 2 ? 'full' : 'guarded');
      rig.machine.press('start');
      await rig.do.start();
      for (let left = upTo(12); left > 0; left--) {
        void PRESSES[upTo(PRESSES.length)]!(rig);
        await rig.pass(upTo(8) / 10);
      }

      writes.mockClear();
      void end(rig);
      void rig.do.resume();
      await rig.pass(4);
      void rig.do.stop();
      await rig.pass(4);
      const moves = writes.mock.calls.filter(([, , [code]]) => code !== OpCode.STOP && code !== OpCode.REQUEST_CONTROL);
      const runsUnannounced = rig.machine.belt().phase === 'running' && !rig.ble.read().stopError;
      expect({ round, moves, runsUnannounced }).toEqual({ round, moves: [], runsUnannounced: false });

      await rig.do.discardActivity();
      rig.kill();
      simulatedDevice.reset();
    }
  },
  30_000,
);

const TROUBLE: typeof PRESSES = [
  (rig) => rig.machine.press('stop'),
  (rig) => rig.machine.loseLink(),
  (rig) => rig.relaunch(3),
  (rig) => rig.connect(),
  (rig) => rig.connect().then(rig.do.resumeWithDevice),
  (rig) => rig.do.acknowledgeLoss(),
];

test('whatever happens, no metre is lost and a belt that stands is told no speed', async () => {
  const { write } = bluetooth;
  const events = [...PRESSES.slice(0, -1), ...TROUBLE];

  for (let round = 1; round <= ROUNDS; round++) {
    const upTo = dice(round);
    const rig = createRig();
    let speedsWhileStanding = 0;
    jest.spyOn(bluetooth, 'write').mockImplementation((id, to, bytes) => {
      if (bytes[0] === OpCode.SPEED && rig.machine.belt().phase !== 'running') speedsWhileStanding++;
      return write(id, to, bytes);
    });
    await rig.begin(STEPS, 'full');

    let metres = 0;
    for (let left = 14; left > 0; left--) {
      await events[upTo(events.length)]!(rig);
      await settle();
      await rig.pass(upTo(6) / 2);
      expect(rig.state.totalDistance).toBeGreaterThanOrEqual(metres);
      metres = rig.state.totalDistance;
    }
    const { distance } = (await rig.finish()).summary;
    expect({ round, speedsWhileStanding, isWhole: distance > metres - 0.01 }).toEqual({
      round,
      speedsWhileStanding: 0,
      isWhole: true,
    });

    await rig.do.discardActivity();
    rig.kill();
    simulatedDevice.reset();
  }
});
