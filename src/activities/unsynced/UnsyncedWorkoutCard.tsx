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
  onPress(): void;
  style?: StyleProp<ViewStyle>;
}

/** Says that something is on its way to the server, or is stuck on the phone. */
export function UnsyncedWorkoutCard({
  anyWorkoutsSyncing,
  anyUnsyncedWorkouts,
  onPress,
  style,
}: UnsyncedWorkoutCardProps) {
  const theme = useTheme();
  const { neptune, white } = useThemeColors();
  const { title, syncing, syncFailed } = strings.unsyncedWorkoutsCards;
  return (
    <View style={[styles.card, style]}>
      <AppTouchable onPress={onPress}>
        <ActionCard
          title={!anyUnsyncedWorkouts ? syncing : anyWorkoutsSyncing ? title(anyUnsyncedWorkouts) : syncFailed}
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
