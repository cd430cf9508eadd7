import { StyleSheet, View } from 'react-native';

import { spoken } from '@/text/spoken';
import { AppIconButton } from '@/ui/AppIconButton';
import { AppText, type TextType } from '@/ui/AppText';
import { Icon } from '@/ui/Icon';
import { ProfileIcon } from '@/ui/ProfileIcon';
import { ScrollSeparator } from '@/ui/ScrollSeparator';
import { COLORS_V2, SPACING } from '@/ui/theme';

interface StaticHeaderContentProps {
  title: string;
  type?: TextType;
  color?: string;
  profileUri?: string | null;
  /** Of the avatar. */
  onPress?: () => void;
  hideSeparator?: boolean;
  /** Shows the achievements button. */
  secondaryButtonOnPress?: () => void;
  /** Puts a dot on it. */
  secondaryButtonCallout?: boolean;
}

/** The head of a tab: a large title, the achievements and the runner's avatar. */
export function StaticHeaderContent({
  title,
  type = 'titleLg',
  color,
  profileUri,
  onPress,
  hideSeparator,
  secondaryButtonOnPress,
  secondaryButtonCallout,
}: StaticHeaderContentProps) {
  return (
    <View style={styles.block}>
      <View style={styles.row}>
        <AppText type={type} color={color} role="heading" style={styles.title}>
          {title}
        </AppText>
        {secondaryButtonOnPress && (
          <AppIconButton
            type="primaryLight"
            size="large"
            round
            accessibilityLabel={spoken.achievements}
            icon={<Icon name="trophy" color={COLORS_V2.primary.black} />}
            iconSize={SPACING.s24}
            style={styles.circle}
            showCallout={secondaryButtonCallout}
            onPress={secondaryButtonOnPress}
            trackingEvent={{ name: 'Achievements Header Button Pressed' }}
          />
        )}
        <ProfileIcon profileUri={profileUri} onPress={onPress} />
      </View>
      <ScrollSeparator hide={hideSeparator} />
    </View>
  );
}

const styles = StyleSheet.create({
  block: { paddingTop: SPACING.s44 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACING.s8,
    paddingHorizontal: SPACING.s16,
    paddingBottom: SPACING.s8,
  },
  // As high as the avatar.
  circle: { height: SPACING.s48 },
  title: { flex: 1, marginRight: SPACING.s4 },
});
