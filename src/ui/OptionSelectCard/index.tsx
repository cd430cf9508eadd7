import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { useFontScale } from '@/platform/textSize';
import { AppText } from '@/ui/AppText';
import { AppTouchable, type AppTouchableProps } from '@/ui/AppTouchable';
import { Icon } from '@/ui/Icon';
import { SPACING, useThemeColors } from '@/ui/theme';

interface OptionSelectCardProps extends Pick<AppTouchableProps, 'onPress' | 'disabled' | 'trackingEvent' | 'haptic'> {
  title: string;
  infoText?: string;
  /** The setting's current value. */
  value?: string;
  icon?: ReactNode;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** A row that shows a setting and its value, and leads to where it is changed. */
export function OptionSelectCard({
  title,
  infoText,
  value,
  icon,
  disabled,
  style,
  ...touchableProps
}: OptionSelectCardProps) {
  const colors = useThemeColors();
  // Large letters need the whole width, for the title and for the value.
  const isStacked = useFontScale() > 1.4;
  const tint = (color: string) => (disabled ? colors.newGrey : color);
  return (
    <AppTouchable {...touchableProps} disabled={disabled} style={[styles.row, style]}>
      {icon && <View style={styles.icon}>{icon}</View>}
      <View style={isStacked ? styles.column : styles.sides}>
        <View style={!isStacked && styles.texts}>
          <AppText type="bodyMd" color={tint(colors.codBlack)}>
            {title}
          </AppText>
          {infoText && (
            <AppText type="bodyXs" color={tint(colors.shuttleGrey.text)} style={styles.info}>
              {infoText}
            </AppText>
          )}
        </View>
        <View style={[styles.value, !isStacked && styles.valueAside]}>
          {value && (
            <AppText type="bodyMd" color={tint(colors.burntSienna)} textAlign="right" style={styles.valueText}>
              {value}
            </AppText>
          )}
          <Icon name="chevronRight" size={SPACING.s16} color={colors.newGrey} />
        </View>
      </View>
    </AppTouchable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', padding: SPACING.s16 },
  sides: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  column: { flex: 1 },
  icon: { marginRight: SPACING.s8 },
  texts: { flex: 1 },
  info: { marginTop: SPACING.s4 },
  value: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end' },
  valueAside: { maxWidth: '60%' },
  valueText: { flexShrink: 1, paddingLeft: SPACING.s16, paddingRight: SPACING.s4 },
});
