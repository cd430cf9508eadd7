import { StyleSheet, View } from 'react-native';
import Animated, { LinearTransition } from 'react-native-reanimated';

import type { UnitOfMeasurementV2 } from '@/api/enums';
import { getActivityColor, isRunActivityType } from '@/running/activity/kinds';
import { nameOfActivity } from '@/running/recording/names';
import { getWorkoutColor, getWorkoutTitle } from '@/running/workout/display';
import { msDurationToTimeShort } from '@/text/durations';
import { spoken } from '@/text/spoken';
import { convertMeters, RECORD_UNIT_MAP_SHORT } from '@/text/units';
import { Icon } from '@/ui/Icon';
import { SPACING, useThemeColors } from '@/ui/theme';

import type { CalendarActivity, CalendarWorkout } from '../model/workouts';
import { CardFace, cardStyles, extentOf, nameOfCard, slotAt, timeOf } from './CardFace';
import { PlanOutlineIcon } from './PlanOutlineIcon';

interface WorkoutForm {
  workout: CalendarWorkout;
  planIconText?: string;
}

interface ActivityForm {
  activity: CalendarActivity;
  unit: UnitOfMeasurementV2;
}

function describeWorkout({ workout, planIconText }: WorkoutForm, skippedColor: string) {
  const { skipped, completed, isInstant } = workout;
  return {
    color: skipped ? skippedColor : getWorkoutColor(workout),
    title: getWorkoutTitle(workout, true),
    isDone: completed,
    state: completed ? spoken.done : skipped && spoken.skipped,
    details: [extentOf(workout), timeOf(workout)],
    plan: planIconText || isInstant ? { iconText: planIconText, instant: isInstant } : undefined,
  };
}

function describeActivity({ activity, unit }: ActivityForm) {
  const { type, summary, linkedPlan, instantWorkoutMetadata: instant } = activity;
  const { distance, totalTime } = summary ?? {};
  return {
    color: getActivityColor(activity),
    title: nameOfActivity(activity),
    isDone: true,
    state: spoken.done,
    details: [
      isRunActivityType(type) &&
        typeof distance === 'number' &&
        `${convertMeters(distance, unit)} ${RECORD_UNIT_MAP_SHORT[unit]}`,
      typeof totalTime === 'number' && msDurationToTimeShort(totalTime),
    ],
    plan: linkedPlan || instant ? { iconText: linkedPlan?.iconText, instant: !!instant } : undefined,
  };
}

type StaticWorkoutCardProps = { index: number; dayName: string } & (WorkoutForm | ActivityForm);

/** What stays on its day: a completed or skipped workout, or a recorded activity. */
export function StaticWorkoutCard(props: StaticWorkoutCardProps) {
  const { white, echoBlue, recordBanner } = useThemeColors();
  const { color, title, isDone, state, details, plan } =
    'activity' in props ? describeActivity(props) : describeWorkout(props, echoBlue);
  return (
    <Animated.View
      layout={LinearTransition}
      accessible
      role="group"
      aria-label={nameOfCard(props.dayName, title, state, ...details)}
      style={[cardStyles.container, slotAt(props.index)]}
    >
      <CardFace
        color={color}
        background={{ opacity: 1, backgroundColor: white, borderColor: color }}
        title={title}
        badge={
          isDone && (
            <View style={[styles.badge, { backgroundColor: color }]}>
              <Icon name="check" size={SPACING.s8} color={white} />
            </View>
          )
        }
        details={details.filter(Boolean).join(' • ')}
        planIcon={plan && <PlanOutlineIcon {...plan} color={recordBanner.grey} />}
      />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  badge: {
    width: SPACING.s12,
    height: SPACING.s12,
    borderRadius: SPACING.s6,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
