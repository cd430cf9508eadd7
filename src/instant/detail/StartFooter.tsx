import { useNavigation } from '@react-navigation/native';

import type { UnitOfMeasurementV2 } from '@/api/enums';
import type { RecordOption } from '@/running/recording/model';
import { openRecorder } from '@/running/recording/openRecorder';
import { RUNNING_WORKOUT_MUSIC_MAP } from '@/running/workout/runTypes';
import { StartWorkoutFooter, type StartWorkoutFooterProps } from '@/running/workout/StartWorkoutFooter';
import { strings } from '@/text';

import { asInstant, useRecorderSetup } from '../useRecorderSetup';
import type { InstantWorkout } from './useInstantWorkout';

interface StartFooterProps extends Pick<StartWorkoutFooterProps, 'height' | 'onLayout'> {
  workout: InstantWorkout;
  uom: UnitOfMeasurementV2;
}

/** Opens a recorder only once that has taken the workout. */
export function StartFooter({ workout, uom, ...layout }: StartFooterProps) {
  const { id, date, runTitle, runType, distanceFormatted } = workout;
  const navigation = useNavigation();
  const setUpRecorder = useRecorderSetup();

  async function start(option: RecordOption) {
    if (await setUpRecorder(option, asInstant(workout), uom)) await openRecorder(navigation, option, { dayId: id });
  }

  return (
    <StartWorkoutFooter
      {...layout}
      run={{ id, date, title: runTitle ?? '', type: strings.runTitle(runType), distance: distanceFormatted ?? '' }}
      onStartRun={(option) => void start(option)}
      music={RUNNING_WORKOUT_MUSIC_MAP(runType)}
    />
  );
}
