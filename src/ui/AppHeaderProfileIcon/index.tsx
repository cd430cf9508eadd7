import { StyleSheet, View } from 'react-native';
import Animated, { BounceIn, BounceOut } from 'react-native-reanimated';

import { spoken } from '@/text/spoken';
import { AppText } from '@/ui/AppText';
import { AppTouchable } from '@/ui/AppTouchable';
import { useHeaderFeed } from '@/ui/headerFeed';
import { Icon } from '@/ui/Icon';
import { ProfileIcon } from '@/ui/ProfileIcon';
import { CIRCLE_BORDER_RADIUS, COLORS_V2, HIT_SLOP, SPACING, useThemeColors } from '@/ui/theme';

interface AppHeaderProfileIconProps {
  profileUri?: string | null;
  onPressProfile: () => void;
}

export const appHeaderProfileIconTestIDs = { profileIcon: 'profile-icon' };

/** The avatar of tab headers. It counts the offers that wait on the account page. */
export function AppHeaderProfileIcon({ profileUri, onPressProfile }: AppHeaderProfileIconProps) {
  const colors = useThemeColors();
  const count = useHeaderFeed((feed) => feed.activeActionCards);
  const border = { borderColor: colors.background };
  return (
    <AppTouchable
      allowOverflow
      aria-label={spoken.account(count)}
      testID={appHeaderProfileIconTestIDs.profileIcon}
      hitSlop={HIT_SLOP.s8}
      onPress={onPressProfile}
    >
      <ProfileIcon size="small" profileUri={profileUri} />
      {count > 0 && (
        <Animated.View
          key={count}
          entering={BounceIn}
          exiting={BounceOut}
          style={[styles.badge, styles.count, border, { backgroundColor: colors.red }]}
        >
          <AppText type="labelBoldSm" color={COLORS_V2.primary.white} maxFontSizeMultiplier={1} style={styles.number}>
            {count}
          </AppText>
        </Animated.View>
      )}
      <View style={[styles.badge, styles.menu, border, { backgroundColor: colors.darkGrey }]}>
        <Icon name="menu" size={SPACING.s10} color={COLORS_V2.light.background} />
      </View>
    </AppTouchable>
  );
}

const styles = StyleSheet.create({
  badge: {
    position: 'absolute',
    right: 0,
    width: SPACING.s16,
    height: SPACING.s16,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: CIRCLE_BORDER_RADIUS,
  },
  count: { top: 0 },
  menu: { top: SPACING.s20 + SPACING.s2 },
  number: { top: -1, left: 0.5 },
});
