import { StyleSheet, View } from 'react-native';
import Animated, { BounceIn, BounceOut } from 'react-native-reanimated';

import { strings } from '@/text';
import { AppText } from '@/ui/AppText';
import { useHeaderFeed } from '@/ui/headerFeed';
import { Icon } from '@/ui/Icon';
import { CIRCLE_BORDER_RADIUS, COLORS_V2, SPACING, useThemeColors } from '@/ui/theme';

/** The bell, with the number of notifications that the runner hasn't seen. */
export function NotificationIcon() {
  const colors = useThemeColors();
  const count = useHeaderFeed((feed) => feed.unseenNotifications);
  const isLong = count > 99;
  return (
    <View>
      <Icon name="bell" color={colors.codBlack} />
      {count > 0 && (
        <Animated.View
          key={count}
          entering={BounceIn}
          exiting={BounceOut}
          style={[styles.badge, isLong && styles.long, { backgroundColor: colors.red, borderColor: colors.background }]}
        >
          <AppText type="labelBoldSm" color={COLORS_V2.primary.white} maxFontSizeMultiplier={1}>
            {strings.notificationCentre.notificationCount(count)}
          </AppText>
        </Animated.View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  badge: {
    position: 'absolute',
    top: -SPACING.s8,
    right: -SPACING.s6,
    width: SPACING.s20,
    height: SPACING.s20,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: CIRCLE_BORDER_RADIUS,
  },
  long: { top: -SPACING.s12, right: -SPACING.s8, width: SPACING.s24, height: SPACING.s24 },
});
