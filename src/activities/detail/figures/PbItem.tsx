import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';

import type { PbType } from '@/api';
import { PB_ICON_MAP } from '@/running/personalBests/badges';
import { AchievementBadge } from '@/running/trophies/AchievementBadge';
import { strings } from '@/text';
import { convertMsToDigitDisplay } from '@/text/units';
import { AppText, FONT_WEIGHTS, type TextType } from '@/ui/AppText';
import { type BadgeSize, SPACING } from '@/ui/theme';

interface PbItemProps {
  type: PbType;
  /** Milliseconds. */
  time: number;
  /** Tags it as a personal best: as the current one with `isActivePB`. */
  showBadge?: boolean;
  isActivePB?: boolean;
  iconSize?: BadgeSize;
  hideTime?: boolean;
  timeTextType?: TextType;
  timeTextContainerStyle?: StyleProp<ViewStyle>;
  timeTextStyle?: StyleProp<TextStyle>;
}

/** A distance's badge over the best time for it. */
export function PbItem({
  type,
  time,
  showBadge,
  isActivePB,
  iconSize = 'small',
  hideTime,
  timeTextType,
  timeTextContainerStyle,
  timeTextStyle,
}: PbItemProps) {
  const { pb, currentPb } = strings.activitySummary;
  return (
    <View style={styles.item}>
      {PB_ICON_MAP(type, iconSize)}
      {showBadge && (
        <View style={styles.tag}>
          <AchievementBadge text={isActivePB ? currentPb : pb} isActivePB={isActivePB} />
        </View>
      )}
      {!hideTime && !!time && (
        <View style={[styles.time, timeTextContainerStyle]}>
          <AppText
            type={timeTextType ?? 'bodyMd'}
            textAlign="center"
            style={[timeTextType && styles.medium, timeTextStyle]}
          >
            {convertMsToDigitDisplay(time)}
          </AppText>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  item: { alignItems: 'center' },
  // Wider than the badge, so that the tag stays on one line.
  tag: { position: 'absolute', top: -SPACING.s8, left: -SPACING.s24, right: -SPACING.s24, alignItems: 'center' },
  time: { marginTop: SPACING.s12 },
  medium: { fontWeight: FONT_WEIGHTS.medium },
});
