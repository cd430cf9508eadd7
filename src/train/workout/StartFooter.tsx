import { useNavigation } from '@react-navigation/native';

import { openRecorder } from '@/running/recording/openRecorder';
import { StartWorkoutFooter, type StartWorkoutFooterProps } from '@/running/workout/StartWorkoutFooter';
import { TrackingEventType } from '@/services/analytics';
import { useThemeColors } from '@/ui/theme';

import type { DescribedDay } from './describeDay';
import type { FullPlanDay } from './usePlanDay';
import { useStartSession } from './useStartSession';

interface StartFooterProps extends Pick<StartWorkoutFooterProps, 'height' | 'onLayout'> {
  described: DescribedDay<FullPlanDay>;
  onDisabledPress: () => void;
}

/** Starts a day of the plan: a run in a recorder, anything else as its own session. */
export function StartFooter({ described, onDisabledPress, ...layout }: StartFooterProps) {
  const { day, run, title, kindLabel, distanceLabel, music, activityType, isCompletionDisabled } = described;
  const navigation = useNavigation();
  const startSession = useStartSession(day);
  const session = {
    onPress: startSession,
    trackingEvent: { name: 'Start workout pressed', type: TrackingEventType.EVENT, properties: { activityType } },
  };

  return (
    <StartWorkoutFooter
      {...layout}
      ground={useThemeColors().whiteBackground}
      run={run && { id: day.id, date: run.date, title, type: kindLabel, distance: distanceLabel }}
      onStartRun={(option) => void openRecorder(navigation, option, { dayId: day.id })}
      button={{ disabled: isCompletionDisabled, onDisabledPress, ...(!run && session) }}
      music={music}
    />
  );
}
