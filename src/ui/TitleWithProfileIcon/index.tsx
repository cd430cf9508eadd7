import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { AppHeaderProfileIcon } from '@/ui/AppHeaderProfileIcon';
import { AppHeaderStatus } from '@/ui/AppHeaderStatus';
import { AppText, type TextType } from '@/ui/AppText';
import type { StatusProps } from '@/ui/headerFeed';
import { SPACING } from '@/ui/theme';

interface TitleWithProfileIconProps extends Pick<StatusProps, 'navigation'> {
  title?: string;
  profileUri?: string | null;
  onPressProfile: () => void;
  textType?: TextType;
  /** Shown before the status. */
  secondaryIcon?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

export function TitleWithProfileIcon({
  navigation,
  title,
  profileUri,
  onPressProfile,
  textType = 'titleLg',
  secondaryIcon,
  style,
}: TitleWithProfileIconProps) {
  return (
    <View style={[styles.row, style]}>
      {title && (
        <AppText type={textType} role="heading" numberOfLines={1} style={styles.title}>
          {title}
        </AppText>
      )}
      <View style={styles.icons}>
        {secondaryIcon}
        <AppHeaderStatus navigation={navigation} />
        <AppHeaderProfileIcon profileUri={profileUri} onPressProfile={onPressProfile} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: { flex: 1 },
  icons: { flexDirection: 'row', alignItems: 'center', gap: SPACING.s8 },
});
