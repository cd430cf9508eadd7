import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { AppText } from '@/ui/AppText';
import { AppTouchable, type AppTouchableProps } from '@/ui/AppTouchable';
import { Icon } from '@/ui/Icon';
import { SPACING, useThemeColors } from '@/ui/theme';

interface AccountInfoCardProps extends Omit<AppTouchableProps, 'children' | 'style' | 'disabled'> {
  title: string;
  icon?: ReactNode;
  infoText?: string;
  /** Of the title; red marks an entry that deletes. */
  textColor?: string;
  showChevron?: boolean;
  /** Takes the chevron's place when that is off. */
  customIconRight?: ReactNode;
  allowsFontScaling?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
}

/** A row that leads somewhere, or an entry of a small menu. Without `onPress` it only informs. */
export function AccountInfoCard({
  title,
  icon,
  infoText,
  textColor,
  onPress,
  showChevron = true,
  customIconRight,
  allowsFontScaling = true,
  containerStyle,
  ...touchableProps
}: AccountInfoCardProps) {
  const colors = useThemeColors();
  return (
    <AppTouchable
      accessibilityRole={onPress ? 'button' : 'text'}
      {...touchableProps}
      onPress={onPress}
      disabled={!onPress}
      style={[styles.row, containerStyle]}
    >
      {icon && <View style={styles.icon}>{icon}</View>}
      <View style={styles.texts}>
        <AppText type="bodyMd" color={textColor ?? colors.codBlack} allowFontScaling={allowsFontScaling}>
          {title}
        </AppText>
        {infoText && (
          <AppText type="bodyXs" color={colors.shuttleGrey.text} allowFontScaling={allowsFontScaling}>
            {infoText}
          </AppText>
        )}
      </View>
      {!onPress ? (
        <Icon name="lock" size={SPACING.s16} color={colors.codBlack} />
      ) : showChevron ? (
        <Icon name="chevronRight" size={SPACING.s16} color={colors.newGrey} />
      ) : (
        customIconRight
      )}
    </AppTouchable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', padding: SPACING.s16 },
  icon: { marginRight: SPACING.s8 },
  texts: { flex: 1 },
});
