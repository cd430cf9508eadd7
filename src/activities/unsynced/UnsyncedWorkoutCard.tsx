import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { CloudSyncIcon } from '@/running/activity/CloudSyncIcon';
import { strings } from '@/text';
import { ActionCard } from '@/ui/ActionCard';
import { AppTouchable } from '@/ui/AppTouchable';
import { SPACING, Themes, useTheme, useThemeColors } from '@/ui/theme';

interface UnsyncedWorkoutCardProps {
  anyWorkoutsSyncing: boolean;
  /** How many. */
  anyUnsyncedWorkouts: number;
  /** A finished run still waits for its runner to save it, which comes before all else. */
  awaitsSave?: boolean;
  onPress(): void;
  style?: StyleProp<ViewStyle>;
}

/** Says that something is on its way to the server, is stuck on the phone, or isn't saved yet. */
export function UnsyncedWorkoutCard({
  anyWorkoutsSyncing,
  anyUnsyncedWorkouts,
  awaitsSave,
  onPress,
  style,
}: UnsyncedWorkoutCardProps) {
  const theme = useTheme();
  const { neptune, white } = useThemeColors();
  const { title, syncing, syncFailed, toSave } = strings.unsyncedWorkoutsCards;
  const state = !anyUnsyncedWorkouts ? syncing : anyWorkoutsSyncing ? title(anyUnsyncedWorkouts) : syncFailed;
  return (
    <View style={[styles.card, style]}>
      <AppTouchable onPress={onPress}>
        <ActionCard
          title={awaitsSave ? toSave : state}
          borderColor={neptune}
          borderOpacity={theme === Themes.dark ? 1 : 0.5}
          backgroundColor={white}
          icon={<CloudSyncIcon />}
        />
      </AppTouchable>
    </View>
  );
}

// The card brings eight more points on every side for its shadow.
const styles = StyleSheet.create({ card: { padding: SPACING.s8 } });
