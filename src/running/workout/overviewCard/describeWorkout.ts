import { RunType } from '@/api/enums';
import { parseDay } from '@/services/calendarDay';
import { strings } from '@/text';
import { formatAppDateTimeStringUTC, LocalisedDateStyle } from '@/text/dates';
import { is12HourFormat } from '@/text/locale';

import { getWorkoutTitle, getWorkoutTypeAndDistanceDuration } from '../display';
import { formatWorkoutTimeRange, getDurationSeconds } from '../timeOfDay';
import type { ListedWorkout } from './types';

export const isRace = (day: ListedWorkout): boolean => day.__typename === 'Day' && day.runType === RunType.Race;

export const isInstant = (day: ListedWorkout): boolean => 'isInstant' in day && day.isInstant === true;

/** The texts of a workout's card. */
export function describeWorkout(day: ListedWorkout) {
  const date = parseDay(day.date);
  const dateLabel = date ? formatAppDateTimeStringUTC(date, LocalisedDateStyle.SHORT) : undefined;
  return {
    dateLabel,
    when: dateLabel && [dateLabel, timeRangeOf(day)].filter(Boolean).join(' · '),
    title: titleOf(day),
    subtitle: [getWorkoutTypeAndDistanceDuration(day), terrainOf(day)].filter(Boolean).join(' • '),
  };
}

const timeRangeOf = (day: ListedWorkout) =>
  day.scheduled24HourTime &&
  formatWorkoutTimeRange({
    workout24HourTime: day.scheduled24HourTime,
    durationSeconds: 'duration' in day ? getDurationSeconds(day.duration) : undefined,
    formatTo12Hours: is12HourFormat(),
  });

function titleOf(day: ListedWorkout): string {
  if (day.__typename === 'DayMobility') return strings.workoutOverViewCard.mobility;
  return day.__typename === 'DayPilates' ? strings.workoutOverViewCard.pilates : getWorkoutTitle(day, true);
}

/** Only long runs tell of their hills. */
const terrainOf = (day: ListedWorkout) =>
  'terrain' in day && day.runType === RunType.LongRun
    ? strings.trainDayDetailScreen.workoutSubtitle3(day.terrain).trim()
    : '';
