import { useNavigation } from '@react-navigation/native';
import { useDeferredValue, useState } from 'react';
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useGetRecordWorkoutStepsQuery } from '@/api';
import type { FullPlanDay } from '@/running/plan/data/usePlanDay';
import { openRecorder } from '@/running/recording/openRecorder';
import { reopenRecording } from '@/running/recording/reopenRecording';
import { MusicButton } from '@/running/workout/music/MusicButton';
import { WorkoutMusicModal } from '@/running/workout/music/WorkoutMusicModal';
import { SelectRunTypeModal } from '@/running/workout/SelectRunTypeModal';
import { trainDayDetailScreenTestIDs } from '@/running/workout/testIDs';
import { useRunTypeChoice } from '@/running/workout/useRunTypeChoice';
import { TrackingEventType } from '@/services/analytics';
import { useHasRendered } from '@/services/hooks/useHasRendered';
import { isActivityInProgress } from '@/services/recordingStatus';
import { strings } from '@/text';
import { dateToUTCDate } from '@/text/calendar';
import { AppButton } from '@/ui/AppButton';
import { FooterButtons } from '@/ui/FooterButtons';
import { Icon } from '@/ui/Icon';
import { SPACING } from '@/ui/theme';

import type { DescribedDay } from './describeDay';
import { useStartSession } from './useStartSession';

interface StartFooterProps {
  described: DescribedDay<FullPlanDay>;
  onDisabledPress: () => void;
  /** The height of the buttons, once `onLayout` has told it. */
  height?: number;
  onLayout?: (event: LayoutChangeEvent) => void;
}

/** Starts the workout, and offers music for it. */
export function StartFooter({ described, onDisabledPress, height = 0, onLayout }: StartFooterProps) {
  const { day, run, title, kindLabel, distanceLabel, music, activityType, isCompletionDisabled } = described;
  const navigation = useNavigation();
  const { bottom } = useSafeAreaInsets();
  const [showsMusic, setShowsMusic] = useState(false);
  const startSession = useStartSession(day);
  const { ask, dialog } = useRunTypeChoice((option) => void openRecorder(navigation, option, { dayId: day.id }));

  // The runner may be out of signal by the time the recorder asks.
  const hasRendered = useDeferredValue(useHasRendered());
  useGetRecordWorkoutStepsQuery({ variables: { workoutId: day.id }, skip: !run || !hasRendered });

  const startRun = () => (isActivityInProgress() ? reopenRecording(navigation) : ask());

  return (
    <>
      <FooterButtons
        shadow
        row1={
          <View onLayout={onLayout} style={styles.row}>
            <AppButton
              iconLeft={<Icon name="play" size={SPACING.s22} />}
              disabled={isCompletionDisabled}
              onPress={run ? startRun : startSession}
              onDisabledPress={onDisabledPress}
              trackingEvent={
                run
                  ? undefined
                  : { name: 'Start workout pressed', type: TrackingEventType.EVENT, properties: { activityType } }
              }
              testID={trainDayDetailScreenTestIDs.button.startWorkoutButton}
              containerStyle={styles.start}
            >
              {strings.trainDayDetailScreen.startWorkout}
            </AppButton>
            {music && <MusicButton onPress={() => setShowsMusic(true)} />}
          </View>
        }
      />
      {run && hasRendered && (
        <SelectRunTypeModal
          {...dialog}
          workout={{
            dayDate: run.date ? dateToUTCDate(run.date) : undefined,
            title,
            type: kindLabel,
            distance: distanceLabel,
          }}
          bottomOffset={height + bottom}
        />
      )}
      {music && hasRendered && (
        <WorkoutMusicModal isOpen={showsMusic} onClose={() => setShowsMusic(false)} musicUrls={music} />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: SPACING.s8 },
  start: { flex: 1 },
});
