import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { UnitOfMeasurementV2 } from '@/api/enums';
import type { RecordOption } from '@/running/recording/model';
import { openRecorder } from '@/running/recording/openRecorder';
import { reopenRecording } from '@/running/recording/reopenRecording';
import { MusicButton } from '@/running/workout/music/MusicButton';
import { WorkoutMusicModal } from '@/running/workout/music/WorkoutMusicModal';
import { RUNNING_WORKOUT_MUSIC_MAP } from '@/running/workout/runTypes';
import { SelectRunTypeModal } from '@/running/workout/SelectRunTypeModal';
import { trainDayDetailScreenTestIDs } from '@/running/workout/testIDs';
import { useRunTypeChoice } from '@/running/workout/useRunTypeChoice';
import { isActivityInProgress } from '@/services/recordingStatus';
import { strings } from '@/text';
import { dateToUTCDate } from '@/text/calendar';
import { AppButton } from '@/ui/AppButton';
import { FooterButtons } from '@/ui/FooterButtons';
import { Icon } from '@/ui/Icon';
import { SPACING } from '@/ui/theme';

import { asInstant, useRecorderSetup } from '../useRecorderSetup';
import type { InstantWorkout } from './useInstantWorkout';

interface StartFooterProps {
  workout: InstantWorkout;
  uom: UnitOfMeasurementV2;
  /** The height of the buttons, once `onLayout` has told it. */
  height: number;
  onLayout: (event: LayoutChangeEvent) => void;
}

/** Starts the workout, and offers music for it. */
export function StartFooter({ workout, uom, height, onLayout }: StartFooterProps) {
  const navigation = useNavigation();
  const { bottom } = useSafeAreaInsets();
  const setUpRecorder = useRecorderSetup();
  const [showsMusic, setShowsMusic] = useState(false);
  const music = RUNNING_WORKOUT_MUSIC_MAP(workout.runType);

  async function start(option: RecordOption) {
    if (await setUpRecorder(option, asInstant(workout), uom)) {
      await openRecorder(navigation, option, { dayId: workout.id });
    }
  }
  const { ask, dialog } = useRunTypeChoice((option) => void start(option));

  return (
    <>
      <FooterButtons
        shadow
        row1={
          <View onLayout={onLayout} style={styles.row}>
            <AppButton
              iconLeft={<Icon name="play" size={SPACING.s22} />}
              onPress={() => (isActivityInProgress() ? reopenRecording(navigation) : ask())}
              testID={trainDayDetailScreenTestIDs.button.startWorkoutButton}
              containerStyle={styles.start}
            >
              {strings.trainDayDetailScreen.startWorkout}
            </AppButton>
            {music && <MusicButton onPress={() => setShowsMusic(true)} />}
          </View>
        }
      />
      <SelectRunTypeModal
        {...dialog}
        workout={{
          dayDate: workout.date ? dateToUTCDate(workout.date) : undefined,
          title: workout.runTitle ?? '',
          type: strings.runTitle(workout.runType),
          distance: workout.distanceFormatted ?? '',
        }}
        bottomOffset={height + bottom}
      />
      {music && <WorkoutMusicModal isOpen={showsMusic} onClose={() => setShowsMusic(false)} musicUrls={music} />}
    </>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', gap: SPACING.s8 }, start: { flex: 1 } });
