import { conditions, recorded, trackPlayer } from '../../location/trackPlayer';
import { simulatedDevice, type SimulatedState, simulateState } from '..';

interface FastRun {
  isOn: boolean;
}

declare module '..' {
  interface SimulatedDevice {
    fastRun: SimulatedState<FastRun> & {
      /** The runner was sent off by hand. */
      begin(): void;
      /** Time is ordinary in a run until a press: the app was started anew, or no press has begun it. */
      isWaiting(): boolean;
    };
  }
}

const FAST_RATE = 40;

const UNDER_WAY = ['active', 'paused'];

const choice = simulateState<FastRun>('fast-run', { isOn: true });
/** Not remembered: an app that was started anew lives in ordinary time. */
let hasBegun = false;
let isFast = false;
let isUnderWay = UNDER_WAY.includes(recorded.get().status);

const isWanted = () => choice.get().isOn && conditions.get().pace > 0 && recorded.get().status === 'active';

/** Time passes faster while the runner is on a run and somebody looks, so that nobody waits forty minutes for its end. */
function update() {
  const next = isWanted() && hasBegun && !document.hidden;
  if (next === isFast) return;
  isFast = next;
  if (isFast) simulatedDevice.clock.run(FAST_RATE);
  else if (simulatedDevice.clock.state().rate === FAST_RATE) simulatedDevice.clock.run();
}

/** Whoever has finished stands, and the next run begins with a press again. */
function standAfterRun() {
  const wasUnderWay = isUnderWay;
  isUnderWay = UNDER_WAY.includes(recorded.get().status);
  if (wasUnderWay && !isUnderWay) trackPlayer.stand();
}

recorded.onChange(standAfterRun);
[choice, recorded, conditions].forEach(({ onChange }) => onChange(update));
document.addEventListener('visibilitychange', update);

simulatedDevice.fastRun = {
  ...choice,
  begin() {
    hasBegun = true;
    update();
  },
  isWaiting: () => isWanted() && !hasBegun,
};
