import { useState } from 'react';
import { StyleSheet } from 'react-native';

import type { ActivityType, RunType } from '@/api/enums';
import { getActivityTypeColor } from '@/running/activity/kinds';
import { strings } from '@/text';
import { AppAlertModalAlignment, AppAlertModalV2 } from '@/ui/AppAlertModalV2';
import { AppButton } from '@/ui/AppButton';
import { Cell } from '@/ui/Cell';
import { Icon } from '@/ui/Icon';
import { COLORS_V2, hexWithOpacity, SPACING, useThemeColors } from '@/ui/theme';
import { WorkoutTypeIcon } from '@/ui/WorkoutTypeIcon';

import { recordActivityScreenTestIDs } from './testIDs';

interface LoadedWorkout {
  activityType: ActivityType;
  runType?: RunType;
  runTitle?: string;
}

interface CreateInstantWorkoutButtonProps {
  currentActivity?: LoadedWorkout;
  onCreateWorkout(): void;
  onClearWorkout(): void;
}

/** Offers a workout for a free run; with one loaded, names it and offers to clear it. */
export function CreateInstantWorkoutButton({
  currentActivity,
  onCreateWorkout,
  onClearWorkout,
}: CreateInstantWorkoutButtonProps) {
  const [isAsking, setIsAsking] = useState(false);
  const close = () => setIsAsking(false);
  const { createWorkout, clear, cancel } = strings.recordActivity;
  return (
    <>
      {currentActivity ? (
        <WorkoutChip {...currentActivity} onPress={() => setIsAsking(true)} />
      ) : (
        <AppButton
          {...CHIP}
          iconLeft={<Icon name="plus" size={SPACING.s16} />}
          onPress={() => onCreateWorkout()}
          style={styles.borderless}
        >
          {createWorkout}
        </AppButton>
      )}
      <AppAlertModalV2
        isOpen={isAsking}
        onClose={close}
        label={clear}
        alignment={AppAlertModalAlignment.BOTTOM}
        backgroundColorOverride={COLORS_V2.primary.transparent}
        hideCloseBtn
        closesOnBack
        secondaryBtn={{ text: cancel, type: 'secondary' }}
      >
        <Cell position="bottom" styleCell={styles.cell}>
          <AppButton
            type="text"
            iconLeft={<Icon name="delete" />}
            style={styles.clear}
            onPress={() => {
              onClearWorkout();
              close();
            }}
          >
            {clear}
          </AppButton>
        </Cell>
      </AppAlertModalV2>
    </>
  );
}

const CHIP = { type: 'secondary', size: 'small', testID: recordActivityScreenTestIDs.targetButton } as const;

function WorkoutChip({ activityType, runType, runTitle, onPress }: LoadedWorkout & { onPress(): void }) {
  const { codBlack } = useThemeColors();
  const color = getActivityTypeColor({ activityType, runType });
  return (
    <AppButton
      {...CHIP}
      iconLeft={<WorkoutTypeIcon activityType={activityType} runType={runType} width={SPACING.s16} fill={codBlack} />}
      style={{ borderColor: color, backgroundColor: hexWithOpacity(color, 0.1) }}
      onPress={onPress}
    >
      {runTitle || strings.activityTitle(activityType, runType)}
    </AppButton>
  );
}

const styles = StyleSheet.create({
  borderless: { borderWidth: 0 },
  cell: { borderTopLeftRadius: SPACING.s12, borderTopRightRadius: SPACING.s12 },
  clear: { height: SPACING.s56, justifyContent: 'flex-start', paddingHorizontal: SPACING.s16 },
});
