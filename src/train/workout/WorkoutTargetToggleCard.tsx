import { View } from 'react-native';

import type { RunType, SpeedTarget, Terrain } from '@/api/enums';
import { strings } from '@/text';
import { AppSwitch } from '@/ui/AppSwitch';
import { AppText } from '@/ui/AppText';
import { Cell } from '@/ui/Cell';
import { Icon } from '@/ui/Icon';
import { ANIMATION_DELAY, ANIMATION_DURATION } from '@/ui/motion';
import { FadeInDown } from '@/ui/motion/FadeInDown';
import { makeStyles, SPACING, useThemeColors } from '@/ui/theme';

interface WorkoutTargetToggleCardProps {
  onToggle: (isOn: boolean) => void;
  /** What the workout proposes. */
  preferredSpeedTargetAvailable: SpeedTarget;
  /** The runner has taken the proposal. */
  speedTargetSwitchEnabled: boolean;
  runType?: RunType | null;
  terrain: Terrain;
}

/** Proposes to run by effort instead of pace, or the other way round. */
export function WorkoutTargetToggleCard({
  onToggle,
  preferredSpeedTargetAvailable,
  speedTargetSwitchEnabled,
  runType,
  terrain,
}: WorkoutTargetToggleCardProps) {
  const styles = useStyles();
  const { codBlack, burntSienna } = useThemeColors();
  const texts = strings.trainDayDetailScreen.switchWorkout;
  const mode = texts.mode[preferredSpeedTargetAvailable];
  const title = texts.title + mode;
  return (
    <FadeInDown duration={ANIMATION_DURATION.dur400} delay={ANIMATION_DELAY.dly100} style={styles.card}>
      <Cell styleCell={styles.cell}>
        <View style={styles.row}>
          <Icon name="elevation" color={codBlack} />
          <View style={styles.texts}>
            <AppText type="bodyMd">{title}</AppText>
            <AppText type="bodyXs">
              {texts.description1}
              {runType && texts.runName(runType, terrain)}
              {texts.description2}
              <AppText type="bodyXsBold" color={burntSienna}>
                {mode}
              </AppText>
              {texts.description3}
            </AppText>
          </View>
          <AppSwitch aria-label={title} size="md" isChecked={speedTargetSwitchEnabled} onToggle={onToggle} />
        </View>
      </Cell>
    </FadeInDown>
  );
}

const useStyles = makeStyles((colors) => ({
  card: { marginHorizontal: SPACING.s16, marginBottom: SPACING.s20 },
  cell: { borderColor: colors.burntSienna },
  row: { flexDirection: 'row', alignItems: 'center', gap: SPACING.s12, padding: SPACING.s12 },
  texts: { flex: 1, gap: SPACING.s4 },
}));
