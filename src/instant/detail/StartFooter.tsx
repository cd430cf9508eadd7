import { useNavigation } from '@react-navigation/native';

import { openRecorder } from '@/running/recording/openRecorder';
import { RUNNING_WORKOUT_MUSIC_MAP } from '@/running/workout/runTypes';
import { StartWorkoutFooter, type StartWorkoutFooterProps } from '@/running/workout/StartWorkoutFooter';
import { strings } from '@/text';

import type { InstantWorkout } from './useInstantWorkout';

interface StartFooterProps extends Pick<StartWorkoutFooterProps, 'height' | 'onLayout'> {
  workout: InstantWorkout;
}

/** The recorder takes the workout once its screen is there: before, nobody would switch off its GPS again. */
export function StartFooter({ workout, ...layout }: StartFooterProps) {
  const { id, date, runTitle, runType, distanceFormatted } = workout;
  const navigation = useNavigation();
  return (
    <StartWorkoutFooter
      {...layout}
      run={{ id, date, title: runTitle ?? '', type: strings.runTitle(runType), distance: distanceFormatted ?? '' }}
      onStartRun={(option) => void openRecorder(navigation, option, { dayId: id })}
      music={RUNNING_WORKOUT_MUSIC_MAP(runType)}
    />
  );
}
