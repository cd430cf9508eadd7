import type { BottomSheetModal } from '@gorhom/bottom-sheet';
import { useDeferredValue, useEffect, useRef, useState } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { TrainDayDetailHeaderCard } from '@/running/workout/header/TrainDayDetailHeaderCard';
import { LinkActivityBottomSheet } from '@/running/workout/options/LinkActivityBottomSheet';
import { formatWorkoutTimeRange, getDurationSeconds } from '@/running/workout/timeOfDay';
import { FeatureFlag, useFeatureFlags } from '@/services/flags';
import { useHasRendered } from '@/services/hooks/useHasRendered';
import { is12HourFormat } from '@/text/locale';
import { DynamicHeaderScreen } from '@/ui/DynamicHeaderScreen';
import { useFooterButtonsHeight } from '@/ui/FooterButtons';
import { SPACING } from '@/ui/theme';
import { useIsKeyboardVisible } from '@/ui/useIsKeyboardVisible';
import { useMeasuredHeight } from '@/ui/useMeasuredHeight';

import { DayAlerts, useDayAlerts } from './DayAlerts';
import { DayContent } from './DayContent';
import { DayOptions } from './DayOptions';
import type { DescribedDay } from './describeDay';
import { WorkoutScheduleBottomSheetModal } from './schedule/WorkoutScheduleBottomSheetModal';
import { StartFooter } from './StartFooter';
import { TrainDayDetailCompactHeader } from './TrainDayDetailCompactHeader';
import { useCompletion } from './useCompletion';
import { useLinking } from './useLinking';
import type { UploadState } from './usePlannedDay';

interface PlannedWorkoutProps {
  workout: DescribedDay;
  isLoading: boolean;
  upload?: UploadState;
  newActivityId?: string;
  onPressBack: () => void;
}

/** By then the steps have faded in. */
const SHEETS_FOLLOW_MS = 600;

/** A run, strength, mobility or pilates day. Its headers and options are drawn first, the rest follows at once. */
export function PlannedWorkout({ workout, isLoading, upload, newActivityId, onPressBack }: PlannedWorkoutProps) {
  const { day, title, color, isCompleted, isSkipped, isLocked } = workout;
  const insets = useSafeAreaInsets();
  // Deferred, since the timer alone may run before the first picture is painted, and hold it up.
  const hasRendered = useDeferredValue(useHasRendered());
  const isKeyboardVisible = useIsKeyboardVisible();
  // Forgotten as soon as the plan lists it, which may be before the rest of the page is there to show it.
  const [latestActivityId, setLatestActivityId] = useState(newActivityId);
  if (newActivityId && newActivityId !== latestActivityId) setLatestActivityId(newActivityId);
  const [headerContentHeight, onLayoutHeaderText] = useMeasuredHeight();
  const { footerButtonsHeight, onLayoutFooterButtons } = useFooterButtonsHeight();
  const offersLinkWithTick = useFeatureFlags().evaluate({ flag: FeatureFlag.MANUAL_ACTIVITIES_V2 });

  const linkSheet = useRef<BottomSheetModal>(null);
  const scheduleSheet = useRef<BottomSheetModal>(null);
  const { explainDisabled, askToUnskip, alerts } = useDayAlerts(workout);
  const { toggleCompleted, toggleSkipped } = useCompletion(workout, explainDisabled);
  const { isLinking, sheetProps } = useLinking(workout, linkSheet, toggleCompleted);

  const isDone = isCompleted || isSkipped;
  const hasActivities = !!day.linkedActivitiesV2?.length;
  const canSkip = !isCompleted && !hasActivities && !isLinking && upload !== 'pending';

  // The buttons are there before their sheets, which follow the steps, or the press that wants one sooner.
  const [earlyPress, setEarlyPress] = useState<typeof linkSheet>();
  const hasSheets = useHasRendered(SHEETS_FOLLOW_MS) || !!earlyPress;
  useEffect(() => {
    if (hasSheets) earlyPress?.current?.present();
  }, [hasSheets, earlyPress]);
  const open = (sheet: typeof linkSheet) => {
    if (sheet.current) sheet.current.present();
    else setEarlyPress(sheet);
  };

  const offerToLink = () => open(linkSheet);
  const onPressCheckWorkout = () => {
    if (offersLinkWithTick && !isDone && !isLocked && !hasActivities) offerToLink();
    void toggleCompleted();
  };

  return (
    <>
      <DynamicHeaderScreen
        headerColor={color}
        headerContentHeight={headerContentHeight}
        fadeOffset={insets.top}
        scrollContentStyle={{
          flexGrow: 1,
          paddingBottom: insets.bottom + (isKeyboardVisible ? 0 : footerButtonsHeight + SPACING.s32),
        }}
        compactHeader={
          <TrainDayDetailCompactHeader
            onPressBack={onPressBack}
            workoutTitle={title}
            weekIndex={workout.weekNumber}
            disableCompletion={workout.isCompletionDisabled}
            checkBoxProps={{
              isChecked: isCompleted,
              isSkipped,
              locked: workout.lock ?? { isLocked },
              disabled: isSkipped,
              enabledAppearance: isSkipped,
              trackingEvent: { name: 'Workout Checkbox' },
              onPress: onPressCheckWorkout,
              onPressSkip: askToUnskip,
            }}
          />
        }
        expandedHeader={
          <TrainDayDetailHeaderCard
            day={day}
            backgroundColor={color}
            workoutTitle={title}
            workoutType={workout.kindLabel}
            workoutDistance={workout.distanceLabel}
            workoutScheduledTimeString={formatWorkoutTimeRange({
              workout24HourTime: day.scheduled24HourTime,
              durationSeconds: getDurationSeconds(day.duration),
              formatTo12Hours: is12HourFormat(),
            })}
            isStrength={day.__typename === 'DayStrength'}
            isPilates={day.__typename === 'DayPilates'}
            isMobility={day.__typename === 'DayMobility'}
            terrainInfo={workout.terrainInfo}
            raceTerrain={workout.order?.terrain}
            unitOfMeasurement={workout.units}
            onLayoutText={onLayoutHeaderText}
            onSchedulePress={() => open(scheduleSheet)}
          />
        }
      >
        <DayOptions
          workout={workout}
          isActivityLinked={isCompleted && hasActivities && upload !== 'pending'}
          canSkip={canSkip}
          onPressLink={offerToLink}
          onPressSkip={toggleSkipped}
          onDisabledPress={explainDisabled}
        />
        {hasRendered && (
          <DayContent
            workout={workout}
            isLoading={isLoading}
            upload={upload}
            newActivityId={latestActivityId}
            isLinking={isLinking}
            canSkip={canSkip}
          />
        )}
      </DynamicHeaderScreen>
      {!isDone && !isKeyboardVisible && (
        <StartFooter
          described={workout}
          onDisabledPress={explainDisabled}
          height={footerButtonsHeight}
          onLayout={onLayoutFooterButtons}
        />
      )}
      <DayAlerts {...alerts} onUnskip={toggleSkipped} />
      {hasSheets && (
        <>
          <LinkActivityBottomSheet bottomSheetModalRef={linkSheet} {...sheetProps} />
          <WorkoutScheduleBottomSheetModal timeScheduleRef={scheduleSheet} workout={day} />
        </>
      )}
    </>
  );
}
