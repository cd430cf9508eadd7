import { useState } from 'react';

import type { EstimatedRaceTimeTypeV2 } from '@/api/enums';
import { isTimeInRange } from '@/running/questions/raceTime';
import { useAnswer } from '@/running/questions/useAnswer';
import { getMaxHourForRaceType, RACE_TIME_LIMITS } from '@/text/constants/raceTimes';
import { getTimeString, parseTimeString } from '@/text/time';

export interface RaceTime {
  /** Missing until the runner has chosen a distance. */
  type?: EstimatedRaceTimeTypeV2;
  hour: number;
  minute: number;
  second: number;
}

/** Hours that the distance can't have are left over from a longer one. */
export const withType = (time: RaceTime, type: EstimatedRaceTimeTypeV2): RaceTime => ({
  ...time,
  type,
  hour: time.hour > getMaxHourForRaceType(type) ? 0 : time.hour,
});

interface EarlierAnswer {
  time?: string;
  type?: EstimatedRaceTimeTypeV2;
  isC25k?: boolean;
  /** The distances to choose from, where they are limited. */
  offered?: readonly EstimatedRaceTimeTypeV2[];
}

function firstChoice({ time, type = 'FIVE_K', isC25k }: EarlierAnswer): RaceTime {
  const { hour, minute, second } = parseTimeString(time ?? '');
  const parts = { hour: hour || 0, minute: minute || 0, second: second || 0 };
  if (type in RACE_TIME_LIMITS) return withType(parts, type);
  // No plan is built on a mile. Couch to 5K has no pills to choose another distance with.
  return isC25k ? withType(parts, 'FIVE_K') : parts;
}

/** The distance and the time that a runner is entering, and the alert about one that no plan can be built on. */
export function useRaceTimeChoice(earlier: EarlierAnswer) {
  const { isC25k, offered } = earlier;
  const [raceTime, setRaceTime] = useAnswer(
    isC25k ? 'raceTimeToAimAt' : 'raceTime',
    () => firstChoice(earlier),
    (given) => !given.type || !offered || offered.includes(given.type),
  );
  const [isAlertOpen, setIsAlertOpen] = useState(false);
  const { type, hour, minute, second } = raceTime;

  /** The answer; nothing, and the alert opens, when it is out of range. */
  const confirm = () => {
    if (!type) return undefined;
    if (isTimeInRange(type, hour, minute, second)) return { type, time: getTimeString(hour, minute, second) };
    setIsAlertOpen(true);
    return undefined;
  };

  return {
    choice: { raceTime, setRaceTime },
    isComplete: !!type && hour + minute + second > 0,
    confirm,
    alert: { type, isOpen: isAlertOpen, onClose: () => setIsAlertOpen(false) },
  };
}
