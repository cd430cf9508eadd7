import { MobilityPilates, type RunType, type StrengthType } from '@/api/enums';
import { activityTitle } from '@/text/table/activityTitle';
import { runTypeTitle } from '@/text/table/runTypeTitle';
import { COLORS_V2 } from '@/ui/theme/colors';
import { MOBILITY_PILATES_COLOR_MAP, STRENGTH_COLOR_MAP, WORKOUT_COLOR_MAP } from '@/ui/theme/workoutColors';

import { getWorkoutDayType } from './day';

type Maybe<T> = T | null | undefined;

/** A day of any kind, with as many of these fields as its query has asked for. */
interface ShownDay {
  id?: string;
  runType?: Maybe<RunType>;
  runTitle?: Maybe<string>;
  distanceFormatted?: Maybe<string>;
  durationFormatted?: Maybe<string>;
  strengthType?: Maybe<StrengthType>;
  strengthTypeDisplay?: Maybe<string>;
  strengthTitle?: Maybe<string>;
  mobilityTitle?: Maybe<string>;
  pilatesTitle?: Maybe<string>;
}

export function getWorkoutColor(day: Maybe<ShownDay>): string {
  if (day && 'runType' in day) return WORKOUT_COLOR_MAP(day.runType);
  if (day && 'strengthType' in day) return STRENGTH_COLOR_MAP(day.strengthType);
  if (day && 'mobilityTitle' in day) return MOBILITY_PILATES_COLOR_MAP(MobilityPilates.Mobility);
  if (day && 'pilatesTitle' in day) return MOBILITY_PILATES_COLOR_MAP(MobilityPilates.Pilates);
  return COLORS_V2.primary.darkGrey;
}

/** A run goes by its type ("Intervals") unless its own title ("400m Repeats") is asked for. What has none goes by its kind. */
export function getWorkoutTitle(day: ShownDay, usesRunTitle = false): string {
  const own = day.strengthTitle || day.mobilityTitle || day.pilatesTitle || (usesRunTitle && day.runTitle);
  const kind = getWorkoutDayType(day);
  return own || (kind ? activityTitle(kind, day.runType) : '');
}

/** "Easy Run • 5km", or "Full Body • 30m". */
export function getWorkoutTypeAndDistanceDuration(day: ShownDay): string {
  const parts =
    'runTitle' in day
      ? [runTypeTitle(day.runType), day.distanceFormatted]
      : [day.strengthTypeDisplay ?? day.mobilityTitle ?? day.pilatesTitle, day.durationFormatted];
  return parts.filter(Boolean).join(' • ');
}
