import { useNavigation } from '@react-navigation/native';
import { type ComponentProps, useDeferredValue, useState } from 'react';
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useGetRecordWorkoutStepsQuery } from '@/api';
import { useHasRendered } from '@/services/hooks/useHasRendered';
import { isActivityInProgress } from '@/services/recordingStatus';
import { strings } from '@/text';
import { dateToUTCDate } from '@/text/calendar';
import { AppButton } from '@/ui/AppButton';
import { FooterButtons } from '@/ui/FooterButtons';
import { Icon } from '@/ui/Icon';
import { SPACING } from '@/ui/theme';

import type { RecordOption } from '../recording/model';
import { reopenRecording } from '../recording/reopenRecording';
import { MusicButton } from './music/MusicButton';
import { WorkoutMusicModal } from './music/WorkoutMusicModal';
import { SelectRunTypeModal } from './SelectRunTypeModal';
import { trainDayDetailScreenTestIDs } from './testIDs';
import { useRunTypeChoice } from './useRunTypeChoice';

export interface StartWorkoutFooterProps {
  /** For a run, the button asks where it takes place. */
  run?: { id: string; date?: string | null; title: string; type: string; distance: string } | null;
  onStartRun: (option: RecordOption) => void;
  button?: Pick<ComponentProps<typeof AppButton>, 'onPress' | 'disabled' | 'onDisabledPress' | 'trackingEvent'>;
  music?: ComponentProps<typeof WorkoutMusicModal>['musicUrls'] | null;
  /** The height of the buttons, once `onLayout` has told it. */
  height?: number;
  onLayout?: (event: LayoutChangeEvent) => void;
  ground?: ComponentProps<typeof FooterButtons>['ground'];
}

/** Starts a planned or a one-off workout, and offers music for it. During a run it leads back to that run. */
export function StartWorkoutFooter({
  run,
  onStartRun,
  button,
  music,
  height = 0,
  onLayout,
  ground,
}: StartWorkoutFooterProps) {
  const navigation = useNavigation();
  const { bottom } = useSafeAreaInsets();
  const [showsMusic, setShowsMusic] = useState(false);
  const { ask, dialog } = useRunTypeChoice(onStartRun);

  // The runner may be out of signal by the time the recorder asks.
  const hasRendered = useDeferredValue(useHasRendered());
  useGetRecordWorkoutStepsQuery({ variables: { workoutId: run?.id }, skip: !run || !hasRendered });

  return (
    <>
      <FooterButtons
        shadow
        ground={ground}
        row1={
          <View onLayout={onLayout} style={styles.row}>
            <AppButton
              iconLeft={<Icon name="play" size={SPACING.s22} />}
              onPress={() => (isActivityInProgress() ? reopenRecording(navigation) : ask())}
              testID={trainDayDetailScreenTestIDs.button.startWorkoutButton}
              containerStyle={styles.start}
              {...button}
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
          workout={{ ...run, dayDate: run.date ? dateToUTCDate(run.date) : undefined }}
          bottomOffset={height + bottom}
        />
      )}
      {music && hasRendered && (
        <WorkoutMusicModal isOpen={showsMusic} onClose={() => setShowsMusic(false)} musicUrls={music} />
      )}
    </>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', gap: SPACING.s8 }, start: { flex: 1 } });
