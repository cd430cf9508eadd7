import { useState } from 'react';

import type { EstimatedRaceTimeTypeV2 } from '@/api/enums';
import { isTimeInRange } from '@/running/questions/raceTime';
import { getMaxHourForRaceType, RACE_TIME_LIMITS, USUAL_RACE_TIMES } from '@/text/constants/raceTimes';
import { getTimeInSeconds, getTimeString, parseTimeFromSeconds, parseTimeString } from '@/text/time';

export interface RaceTime {
  /** Missing until the runner has chosen a distance. */
  type?: EstimatedRaceTimeTypeV2;
  hour: number;
  minute: number;
  second: number;
}

function usualTime(type: EstimatedRaceTimeTypeV2): RaceTime {
  const { hours, minutes, seconds } = parseTimeFromSeconds(USUAL_RACE_TIMES[type] ?? 0);
  return { type, hour: hours, minute: minutes, second: seconds };
}

/** A time that the runner hasn't touched follows the distance. Hours that it can't have are left over from a longer one. */
export function withType(time: RaceTime, type: EstimatedRaceTimeTypeV2): RaceTime {
  const isUntouched =
    !!time.type && getTimeInSeconds(time.hour, time.minute, time.second) === USUAL_RACE_TIMES[time.type];
  if (isUntouched) return usualTime(type);
  return { ...time, type, hour: time.hour > getMaxHourForRaceType(type) ? 0 : time.hour };
}

interface EarlierAnswer {
  time?: string;
  type?: EstimatedRaceTimeTypeV2;
  isC25k?: boolean;
}

function firstChoice({ time, type = 'FIVE_K', isC25k }: EarlierAnswer): RaceTime {
  const { hour, minute, second } = parseTimeString(time ?? '');
  const parts = { hour: hour || 0, minute: minute || 0, second: second || 0 };
  // No plan is built on a mile. Couch to 5K has no pills to choose another distance with.
  const known = type in RACE_TIME_LIMITS ? type : isC25k ? 'FIVE_K' : undefined;
  if (!known) return parts;
  return parts.hour + parts.minute + parts.second > 0 ? withType(parts, known) : usualTime(known);
}

/** The distance and the time that a runner is entering, and the alert about one that no plan can be built on. */
export function useRaceTimeChoice(earlier: EarlierAnswer) {
  const [raceTime, setRaceTime] = useState(() => firstChoice(earlier));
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
