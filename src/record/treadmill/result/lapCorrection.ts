import type { UnitOfMeasurementV2 } from '@/api/enums';
import type { ActivityLap } from '@/running/recording/model';
import { plainNumber } from '@/text/numbers';
import {
  convertDigitDisplayToMs,
  convertMeters,
  convertMsToDigitDisplay,
  convertSpeedToMetersPerSecond,
  metersPerUnit,
} from '@/text/units';

import { speedText } from '../panels/speedText';

export const LapEditType = {
  SPEED: 'SPEED',
  SPEED_AND_DISTANCE: 'SPEED_AND_DISTANCE',
  SPEED_AND_TIME: 'SPEED_AND_TIME',
} as const;
export type LapEditType = keyof typeof LapEditType;

/** A lap as it is shown and typed, in the runner's unit. */
export interface LapTexts {
  speed: string;
  distance: string;
  time: string;
}

const LONGEST_LAP_METERS = 1_000_000;
const NUMBER = /^(?=.)(0|[1-9]\d*)?(\.\d+)?$/;

export const textsOfLap = (lap: ActivityLap, unit: UnitOfMeasurementV2): LapTexts => ({
  speed: speedText(lap.averageSpeed, unit),
  distance: convertMeters(lap.distance, unit),
  time: convertMsToDigitDisplay(lap.movingTime),
});

const speedIsValid = (text: string) => NUMBER.test(text) && Number.isFinite(Number(text));

function numberIn(typed: string): number | undefined {
  const text = plainNumber(typed);
  return speedIsValid(text) ? Number(text) : undefined;
}

function calculateNewDistance(speed: number, seconds: number): number {
  const distance = speed * seconds;
  return distance > LONGEST_LAP_METERS ? 0 : distance;
}

/**
 * A text that is refused, or stays as it was shown, leaves the lap's own value in its place; the others still count. The
 * time was measured, so it only changes where the runner types another one, or a distance and a speed that contradict it.
 */
export function correctLap(
  lap: ActivityLap,
  editType: LapEditType,
  texts: LapTexts,
  unit: UnitOfMeasurementV2,
): ActivityLap {
  const shown = textsOfLap(lap, unit);
  const typed = (name: 'speed' | 'distance') => {
    const number = numberIn(texts[name]);
    return number === numberIn(shown[name]) ? undefined : number;
  };
  const speed = typed('speed');
  const averageSpeed = speed === undefined ? lap.averageSpeed : convertSpeedToMetersPerSecond(speed, unit);

  if (editType === LapEditType.SPEED_AND_TIME) {
    const typedTime = texts.time === shown.time ? 0 : convertDigitDisplayToMs(plainNumber(texts.time));
    const movingTime = typedTime || lap.movingTime;
    return movingTime ? { ...lap, averageSpeed, movingTime, distance: (averageSpeed * movingTime) / 1000 } : lap;
  }

  const typedDistance = editType === LapEditType.SPEED_AND_DISTANCE ? typed('distance') : undefined;
  if (typedDistance === undefined) {
    if (speed === undefined) return lap;
    return { ...lap, averageSpeed, distance: calculateNewDistance(averageSpeed, Math.floor(lap.movingTime / 1000)) };
  }

  const distance = typedDistance * metersPerUnit(unit);
  const measuredSpeed = lap.movingTime ? distance / (lap.movingTime / 1000) : 0;
  const isMeasured = !speed || speed === numberIn(speedText(measuredSpeed, unit));
  if (measuredSpeed && isMeasured) return { ...lap, averageSpeed: measuredSpeed, distance };
  if (!distance || !averageSpeed) return lap;
  return { ...lap, averageSpeed, distance, movingTime: Math.round((distance / averageSpeed) * 1000) };
}

/** A saved treadmill run is the sum of its laps, without its pauses. */
export function summaryOfLaps(laps: readonly ActivityLap[]) {
  const distance = laps.reduce((sum, lap) => sum + lap.distance, 0);
  const movingTime = laps.reduce((sum, lap) => sum + lap.movingTime, 0);
  return { distance, movingTime, totalTime: movingTime, averageSpeed: movingTime ? distance / (movingTime / 1000) : 0 };
}
