import type { UnitOfMeasurementV2 } from '@/api/enums';
import { clock } from '@/platform/clock';
import { type FlattenedStep, stepIsOpenAndPaced, stepIsPacedStep } from '@/running/workout/steps';

import { feedbackOnPace, feedbackPace } from './cues';
import { MIN_SPEED_FOR_FEEDBACK } from './sentences';

/** In the step's own unit: a sprint is over before a cue could help. */
const SHORTEST_STEP = 0.2;
const SLIGHTLY_SECONDS_PER_KM = 10;
const CONFIRM_AFTER_MS = 10_000;
/** On either side of the target's edge nothing is said: a breath of wind would turn "On pace" into "Speed up". */
const EDGE_SECONDS_PER_KM = 3;

/** The more often the same has been said, the longer until it is said again. */
export const getPaceFeedbackInterval = (count: number): number => [30_000, 60_000, 120_000][count] ?? 300_000;

export interface PaceProgress {
  step: FlattenedStep | null | undefined;
  /** Metres per second. */
  smoothLapSpeed: number;
  lapStartTimestamp: number;
}

/** Tells the runner when they leave the step's target, and when they are back in it. */
export function createPaceCoach() {
  const freshLap = () => ({ hasNamedTarget: false, offPaceAt: 0, onPaceAt: 0, offPaceCount: 0 });
  let lap = freshLap();
  /** Goes on from lap to lap: whoever keeps their pace is left in peace. */
  let onPaceCount = 0;

  return {
    beginLap() {
      lap = freshLap();
    },
    advance({ step, smoothLapSpeed: speed, lapStartTimestamp }: PaceProgress, unit: UnitOfMeasurementV2): string {
      const slow = step?.paces?.slow?.mps;
      const fast = step?.paces?.fast?.mps;
      if (!step || !stepIsPacedStep(step) || !slow || !fast || !(speed >= MIN_SPEED_FOR_FEEDBACK)) return '';
      if (!stepIsOpenAndPaced(step) && (step.durationValue ?? 0) <= SHORTEST_STEP) return '';

      const now = clock.now();
      const sinceOffPace = now - (lap.offPaceAt || lapStartTimestamp);
      const [pace, slowest, fastest] = [1000 / speed, 1000 / slow, 1000 / fast];
      const edge = Math.min(EDGE_SECONDS_PER_KM, (slowest - fastest) / 4);
      if (Math.min(Math.abs(pace - slowest), Math.abs(pace - fastest)) < edge) return '';
      if (speed >= slow && speed <= fast) {
        const isBack = lap.offPaceCount > 0 && sinceOffPace > CONFIRM_AFTER_MS;
        if (!isBack && now - (lap.onPaceAt || lapStartTimestamp) <= getPaceFeedbackInterval(onPaceCount)) return '';
        lap = { ...lap, onPaceAt: now, offPaceCount: 0 };
        onPaceCount++;
        return feedbackOnPace(speed, unit);
      }

      if (sinceOffPace <= getPaceFeedbackInterval(lap.offPaceCount)) return '';
      const isSlow = speed < slow;
      const slightly = Math.abs(pace - (isSlow ? slowest : fastest)) <= SLIGHTLY_SECONDS_PER_KM;
      const skipPace = lap.hasNamedTarget;
      lap = { ...lap, hasNamedTarget: true, offPaceAt: now, offPaceCount: lap.offPaceCount + 1 };
      onPaceCount = 0;
      return feedbackPace({ config: isSlow ? 'SLOW' : 'FAST', speed, step, unit, slightly, skipPace });
    },
  };
}
