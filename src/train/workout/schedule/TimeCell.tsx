import { StyleSheet, View } from 'react-native';

import {
  addSecondsToTime24Hour,
  formatDateTo24Hour,
  formatWorkoutTime,
  getWorkoutTimeDate,
  removeSecondsFromTime24Hour,
} from '@/running/workout/timeOfDay';
import { strings } from '@/text';
import { is12HourFormat } from '@/text/locale';
import { AppClockTimePicker } from '@/ui/AppClockTimePicker';
import { AppSwitch } from '@/ui/AppSwitch';
import { AppText } from '@/ui/AppText';
import { AppTouchable } from '@/ui/AppTouchable';
import { Cell } from '@/ui/Cell';
import { ScrollSeparator } from '@/ui/ScrollSeparator';
import { HIT_SLOP, SPACING, useThemeColors } from '@/ui/theme';

import { secondsOf, storedTimeOf, workoutScheduleTestIDs } from './scheduledWorkout';
import type { WorkoutSchedule } from './useWorkoutSchedule';

/** Whether the workout has a time of day, and which. */
export function TimeCell({ schedule }: { schedule: WorkoutSchedule }) {
  const { addTime } = strings.workoutSchedule;
  return (
    <Cell>
      <View style={styles.row}>
        <AppText type="bodyMd" style={styles.label}>
          {addTime}
        </AppText>
        <AppSwitch
          aria-label={addTime}
          testID={workoutScheduleTestIDs.switch.addTime}
          isChecked={schedule.hasTime}
          onToggle={schedule.timeEnabledHandler}
        />
      </View>
      {schedule.hasTime && <Times key={schedule.workoutId} {...schedule} />}
    </Cell>
  );
}

function Times({ workout, pickedTime, isEndEdited, isEndTimeHandler, pick }: WorkoutSchedule) {
  const picked = pickedTime ?? storedTimeOf(workout, isEndEdited);
  const seconds = secondsOf(workout);
  const { startTime, endTime } = workoutScheduleTestIDs.button;
  return (
    <>
      <ScrollSeparator />
      <View style={[styles.row, styles.wrapping]}>
        <AppText type="bodyMd" style={styles.name}>
          {strings.workoutSchedule.startEnd}
        </AppText>
        <View style={styles.times}>
          <Time
            time={isEndEdited ? removeSecondsFromTime24Hour(picked, seconds) : picked}
            isEdited={!isEndEdited}
            onPress={() => isEndTimeHandler(false)}
            testID={startTime}
          />
          <AppText type="bodyMd">{' - '}</AppText>
          <Time
            time={isEndEdited ? picked : addSecondsToTime24Hour(picked, seconds)}
            isEdited={isEndEdited}
            onPress={() => isEndTimeHandler(true)}
            testID={endTime}
          />
        </View>
      </View>
      <AppClockTimePicker time={getWorkoutTimeDate(picked)} updateTime={(time) => pick(formatDateTo24Hour(time))} />
    </>
  );
}

interface TimeProps {
  time: string;
  isEdited: boolean;
  onPress: () => void;
  testID: string;
}

function Time({ time, isEdited, onPress, testID }: TimeProps) {
  const { burntSienna, codBlack } = useThemeColors();
  return (
    <AppTouchable role="radio" aria-checked={isEdited} onPress={onPress} hitSlop={HIT_SLOP.s8} testID={testID}>
      <AppText type={isEdited ? 'bodyMdBold' : 'bodyMd'} color={isEdited ? burntSienna : codBlack} usesTabularNums>
        {formatWorkoutTime({ workout24HourTime: time, formatTo12Hours: is12HourFormat() })}
      </AppText>
    </AppTouchable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: SPACING.s16, paddingVertical: SPACING.s12 },
  label: { flex: 1 },
  // Large texts take two lines.
  wrapping: { flexWrap: 'wrap', columnGap: SPACING.s8 },
  name: { flexGrow: 1 },
  times: { flexDirection: 'row' },
});
