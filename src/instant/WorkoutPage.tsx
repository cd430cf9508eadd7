import type { ComponentProps, ReactNode } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { ActivityType, type Day } from '@/api';
import { getWorkoutColor } from '@/running/workout/display';
import { TrainDayDetailHeaderCard } from '@/running/workout/header/TrainDayDetailHeaderCard';
import { strings } from '@/text';
import { DynamicHeaderScreen } from '@/ui/DynamicHeaderScreen';
import { SPACING, useThemeColors } from '@/ui/theme';
import { useMeasuredHeight } from '@/ui/useMeasuredHeight';

import { InstantWorkoutCompactHeader } from './InstantWorkoutCompactHeader';

interface WorkoutPageProps
  extends
    Pick<ComponentProps<typeof DynamicHeaderScreen>, 'topMargin' | 'includeInset' | 'testID'>,
    Pick<ComponentProps<typeof InstantWorkoutCompactHeader>, 'checkBoxProps'> {
  workout: Day;
  /** Of the buttons that lie over its end. */
  footerHeight: number;
  children: ReactNode;
}

/** One workout, recommended or scheduled, under its headers. */
export function WorkoutPage({ workout, checkBoxProps, footerHeight, ...screen }: WorkoutPageProps) {
  const { background } = useThemeColors();
  const { bottom } = useSafeAreaInsets();
  const [titleHeight, onLayoutTitle] = useMeasuredHeight();
  const color = getWorkoutColor(workout);
  const title = workout.runTitle ?? '';
  return (
    <DynamicHeaderScreen
      {...screen}
      headerColor={color}
      fadeToColor={background}
      headerContentHeight={titleHeight}
      scrollContentStyle={{ paddingBottom: footerHeight + bottom + SPACING.s32 }}
      compactHeader={<InstantWorkoutCompactHeader title={title} hideClose checkBoxProps={checkBoxProps} />}
      expandedHeader={
        <TrainDayDetailHeaderCard
          compact
          hideSchedule
          day={workout}
          backgroundColor={color}
          workoutTitle={title}
          workoutType={strings.activityTitle(ActivityType.Run, workout.runType)}
          workoutDistance={workout.distanceFormatted ?? ''}
          workoutFocus={workout.focusType}
          onLayoutText={onLayoutTitle}
        />
      }
    />
  );
}
