import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { AppText } from '@/ui/AppText';
import { AppTouchable, type AppTouchableProps } from '@/ui/AppTouchable';
import { Icon } from '@/ui/Icon';
import { SPACING, useThemeColors } from '@/ui/theme';

interface ListSelectCardProps extends Pick<AppTouchableProps, 'onPress' | 'disabled' | 'haptic' | 'trackingEvent'> {
  title: string;
  /** Without a value the title stands alone, as a prompt. */
  value?: string;
  /** A hint, shown until there is a value. */
  infoText?: string;
  icon?: ReactNode;
  titleIcon?: ReactNode;
  textColor?: string;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** A row that shows a field and its value, and opens the picker that changes it. */
export function ListSelectCard({
  title,
  value,
  infoText,
  icon,
  titleIcon,
  textColor,
  disabled,
  style,
  ...touchableProps
}: ListSelectCardProps) {
  const colors = useThemeColors();
  const grey = colors.shuttleGrey.text;
  return (
    <AppTouchable
      {...touchableProps}
      disabled={disabled}
      style={[styles.row, { paddingVertical: value ? SPACING.s12 : SPACING.s16 }, style]}
    >
      {icon && <View style={styles.icon}>{icon}</View>}
      <View style={styles.texts}>
        <View style={styles.title}>
          {titleIcon && <View style={styles.icon}>{titleIcon}</View>}
          <AppText
            type={value ? 'labelLg' : 'bodyMd'}
            textTransform={value ? 'uppercase' : undefined}
            color={textColor ?? grey}
            style={styles.shrinks}
          >
            {title}
          </AppText>
        </View>
        {!value && infoText && (
          <AppText type="bodyXs" color={grey} style={styles.info}>
            {infoText}
          </AppText>
        )}
        {!!value && (
          <AppText type="bodyMd" color={disabled ? colors.newGrey : colors.codBlack}>
            {value}
          </AppText>
        )}
      </View>
      {!disabled && <Icon name="chevronRight" size={SPACING.s16} color={colors.newGrey} />}
    </AppTouchable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: SPACING.s16 },
  icon: { marginRight: SPACING.s8 },
  texts: { flex: 1 },
  title: { flexDirection: 'row', alignItems: 'center' },
  shrinks: { flexShrink: 1 },
  info: { marginTop: SPACING.s4 },
});
