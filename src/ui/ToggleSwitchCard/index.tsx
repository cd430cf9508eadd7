import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

import { strings } from '@/text';
import { spoken } from '@/text/spoken';
import { AppIconButton } from '@/ui/AppIconButton';
import { AppSwitch } from '@/ui/AppSwitch';
import { AppText, type AppTextProps } from '@/ui/AppText';
import { Icon } from '@/ui/Icon';
import { COLORS_V2, makeStyles, SPACING, useThemeColors } from '@/ui/theme';

interface ToggleSwitchCardProps {
  title: string;
  titleProps?: AppTextProps;
  infoText?: string;
  icon?: ReactNode;
  textColor?: string;
  isChecked?: boolean;
  isDisabled?: boolean;
  /** Without it there is no switch. */
  onToggle?: (isChecked: boolean) => void;
  /** Shows an information button after the title. */
  onPressInfo?: () => void;
  comingSoon?: boolean;
  /** The upper or lower of two cards that belong together. */
  isContainerTop?: boolean;
  isContainerBottom?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  testID?: string;
}

/** A setting that is on or off, with its explanation. */
export function ToggleSwitchCard({
  title,
  titleProps,
  infoText,
  icon,
  textColor,
  isChecked = false,
  isDisabled,
  onToggle,
  onPressInfo,
  comingSoon,
  isContainerTop,
  isContainerBottom,
  containerStyle,
  testID,
}: ToggleSwitchCardProps) {
  const colors = useThemeColors();
  const styles = useStyles();
  return (
    <View
      testID={testID}
      style={[styles.row, containerStyle, isContainerTop && styles.upper, isContainerBottom && styles.lower]}
    >
      {icon && <View style={styles.icon}>{icon}</View>}
      <View style={styles.texts}>
        <View style={[styles.title, !!infoText && styles.titleOverInfo]}>
          <AppText type="bodyMd" color={textColor} {...titleProps} style={[styles.shrinks, titleProps?.style]}>
            {title}
          </AppText>
          {onPressInfo && (
            <AppIconButton
              type="transparent"
              size="small"
              accessibilityLabel={spoken.about(title)}
              icon={<Icon name="info" color={colors.codBlack} />}
              onPress={onPressInfo}
              trackingEvent={{ name: 'Watch Info Button Pressed' }}
            />
          )}
        </View>
        {infoText && (
          <AppText type="bodyXs" color={textColor ?? colors.shuttleGrey.text}>
            {infoText}
          </AppText>
        )}
      </View>
      {onToggle && <AppSwitch aria-label={title} isChecked={isChecked} isDisabled={isDisabled} onToggle={onToggle} />}
      {comingSoon && (
        <View style={styles.badge}>
          <AppText type="labelBoldSm" color={COLORS_V2.primary.white}>
            {strings.connectedApps.comingSoon}
          </AppText>
        </View>
      )}
    </View>
  );
}

const useStyles = makeStyles((colors) => ({
  row: { flexDirection: 'row', alignItems: 'center', padding: SPACING.s16 },
  upper: { paddingBottom: SPACING.s4 },
  lower: { paddingTop: SPACING.s4 },
  icon: { marginRight: SPACING.s8 },
  texts: { flex: 1, marginRight: SPACING.s8 },
  title: { flexDirection: 'row', alignItems: 'center' },
  titleOverInfo: { marginBottom: SPACING.s4 },
  shrinks: { flexShrink: 1 },
  badge: {
    paddingVertical: SPACING.s2,
    paddingHorizontal: SPACING.s8,
    borderRadius: SPACING.s8,
    backgroundColor: colors.shuttleGrey.buttonBackground,
  },
}));
