import { View } from 'react-native';

import { strings } from '@/text';
import { spoken } from '@/text/spoken';
import { AppText } from '@/ui/AppText';
import { AppTouchable } from '@/ui/AppTouchable';
import { Icon } from '@/ui/Icon';
import { HIT_SLOP, makeStyles, SPACING, useThemeColors } from '@/ui/theme';

import { ActivitiesTimeWindows } from './chartData';
import { activitiesSummaryChartTestIDs as testIDs } from './testIDs';

interface TimeWindowButtonProps {
  timeWindow: ActivitiesTimeWindows;
  isOpen: boolean;
  onPress(): void;
}

export function TimeWindowButton({ timeWindow, isOpen, onPress }: TimeWindowButtonProps) {
  const styles = useStyles();
  const { codBlack } = useThemeColors();
  return (
    <AppTouchable
      testID={testIDs.timewindowDropdownButton}
      aria-expanded={isOpen}
      hitSlop={HIT_SLOP.s12}
      onPress={onPress}
      style={styles.trigger}
    >
      <AppText type="buttonXs">{strings.activitiesHomeScreen.viewBy(timeWindow).toUpperCase()}</AppText>
      <Icon name="dropDown" size={SPACING.s20} color={codBlack} />
    </AppTouchable>
  );
}

interface TimeWindowMenuProps {
  timeWindow: ActivitiesTimeWindows;
  onChoose(timeWindow: ActivitiesTimeWindows): void;
  onClose(): void;
}

/** Offers the window that isn't shown. It covers the whole chart, so that a press anywhere else on that closes it. */
export function TimeWindowMenu({ timeWindow, onChoose, onClose }: TimeWindowMenuProps) {
  const styles = useStyles();
  const isWeek = timeWindow === ActivitiesTimeWindows.WEEK;
  const other = isWeek ? ActivitiesTimeWindows.MONTH : ActivitiesTimeWindows.WEEK;
  const choose = () => {
    onClose();
    onChoose(other);
  };
  return (
    <View style={styles.backdrop}>
      <AppTouchable aria-label={spoken.close} onPress={onClose} style={styles.fill} />
      <View style={styles.menu}>
        <AppTouchable
          testID={isWeek ? testIDs.dropdownOptionMonth : testIDs.dropdownOptionWeek}
          onPress={choose}
          style={styles.item}
        >
          <AppText type="buttonXs" textAlign="right">
            {other.toUpperCase()}
          </AppText>
        </AppTouchable>
      </View>
    </View>
  );
}

const useStyles = makeStyles((colors) => ({
  trigger: { flexDirection: 'row', alignItems: 'center', gap: SPACING.s4 },
  backdrop: { position: 'absolute', top: 0, bottom: 0, left: 0, right: 0 },
  fill: { flex: 1 },
  menu: {
    position: 'absolute',
    top: SPACING.s44,
    right: SPACING.s16,
    borderRadius: SPACING.s8,
    borderWidth: 1,
    borderColor: colors.porcelain.border,
    backgroundColor: colors.background,
  },
  item: { minWidth: SPACING.s100, padding: SPACING.s16, borderRadius: SPACING.s8 },
}));
