import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { supportChat } from '@/platform/supportChat';
import { ActivityStatus } from '@/running/recording/model';
import { spoken } from '@/text/spoken';
import { AppIconButton } from '@/ui/AppIconButton';
import { Icon } from '@/ui/Icon';
import { COLORS_V2, SPACING, useThemeColors, Z_INDEX } from '@/ui/theme';

import { activityHeaderButtonsTestIDs as testIDs } from './testIDs';

interface ActivityHeaderButtonsProps {
  activityStatus: ActivityStatus;
  showLaps: boolean;
  helpArticle?: string;
  /** Puts a dot on the settings button. */
  isFirstTimeRecording?: boolean;
  onPressBack(): void;
  onPressLap(): void;
  onPressSettings(): void;
}

const BUTTON = { type: 'primaryDark', size: 'small', iconSize: SPACING.s24, radius: SPACING.s8 } as const;

/** Floats over the top of a record screen: back and help before the start, the laps from then on, always settings. */
export function ActivityHeaderButtons({
  activityStatus,
  showLaps,
  helpArticle,
  isFirstTimeRecording,
  onPressBack,
  onPressLap,
  onPressSettings,
}: ActivityHeaderButtonsProps) {
  const colors = useThemeColors();
  const { top } = useSafeAreaInsets();
  const { white, codBlack } = COLORS_V2.primary;
  const plain = { backgroundColor: colors.recordHeaderBtn.background };
  const isInactive = activityStatus === ActivityStatus.INACTIVE;

  return (
    <View style={[styles.row, { top: top + SPACING.s8 - TOUCH_ROOM }]}>
      {isInactive ? (
        <AppIconButton
          {...BUTTON}
          accessibilityLabel={spoken.back}
          icon={<Icon name="back" color={colors.white} />}
          style={{ backgroundColor: colors.recordHeaderBackBtn.background }}
          onPress={() => onPressBack()}
          testID={testIDs.back}
        />
      ) : (
        <AppIconButton
          {...BUTTON}
          accessibilityLabel={showLaps ? spoken.hideLaps : spoken.showLaps}
          icon={<Icon name="menu" color={showLaps ? codBlack : white} />}
          style={showLaps ? { backgroundColor: colors.burntSienna } : plain}
          onPress={() => onPressLap()}
          testID={testIDs.laps}
        />
      )}
      <View style={styles.gap} />
      {isInactive && helpArticle && (
        <AppIconButton
          {...BUTTON}
          accessibilityLabel={spoken.help}
          icon={<Icon name="help" color={white} />}
          style={plain}
          onPress={() => void supportChat.openArticle(helpArticle)}
          testID={testIDs.help}
        />
      )}
      <AppIconButton
        {...BUTTON}
        accessibilityLabel={spoken.settings}
        icon={<Icon name="settings" color={white} />}
        style={plain}
        showCallout={isFirstTimeRecording}
        onPress={() => onPressSettings()}
        testID={testIDs.settings}
      />
    </View>
  );
}

/** The buttons answer this far beyond their edges, which a phone allows only inside the row. */
const TOUCH_ROOM = SPACING.s6;

const styles = StyleSheet.create({
  row: {
    position: 'absolute',
    left: 0,
    right: 0,
    zIndex: Z_INDEX.front,
    flexDirection: 'row',
    gap: SPACING.s8,
    paddingVertical: TOUCH_ROOM,
    paddingHorizontal: SPACING.s16,
    pointerEvents: 'box-none',
  },
  gap: { flex: 1, pointerEvents: 'none' },
});
