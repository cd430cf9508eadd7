import { shouldDisplayWeekOverrideBadge } from '@/running/workout/day';
import { getWorkoutColor, getWorkoutTitle } from '@/running/workout/display';
import { WeekPrefixBadge } from '@/running/workout/WeekPrefixBadge';
import { Icon } from '@/ui/Icon';
import { SPACING, useThemeColors } from '@/ui/theme';

import type { CalendarWorkout } from '../model/workouts';
import { CardFace, extentOf, timeOf } from './CardFace';
import { PlanOutlineIcon } from './PlanOutlineIcon';

/** What a card that can be dragged shows: it is tinted, where the others are outlined. */
export function OpenWorkoutFace({ workout, planIconText }: { workout: CalendarWorkout; planIconText?: string }) {
  const { grey } = useThemeColors().recordBanner;
  const { isInstant, originalWeekIndex } = workout;
  const color = getWorkoutColor(workout);
  const time = timeOf(workout);
  return (
    <CardFace
      color={color}
      background={{ backgroundColor: color, borderWidth: 0 }}
      title={getWorkoutTitle(workout, true)}
      badge={
        shouldDisplayWeekOverrideBadge(workout) && (
          <WeekPrefixBadge originalWeekIndex={originalWeekIndex!} textType="labelXxsBold" size="small" />
        )
      }
      details={`${extentOf(workout)} • ${time}`.trim()}
      detailsIcon={!time && <Icon name="noTime" size={SPACING.s16} color={grey} />}
      planIcon={
        (!!planIconText || isInstant) && <PlanOutlineIcon iconText={planIconText} instant={isInstant} color={grey} />
      }
    />
  );
}
