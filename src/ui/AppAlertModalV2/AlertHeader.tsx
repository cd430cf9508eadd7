import { StyleSheet, View } from 'react-native';

import { spoken } from '@/text/spoken';
import { AppIconButton } from '@/ui/AppIconButton';
import { AppText } from '@/ui/AppText';
import { Icon, type IconName } from '@/ui/Icon';
import { SPACING, useThemeColors } from '@/ui/theme';

import { appAlertModalTestIDs, type AppAlertModalV2Props, AppAlertType } from './types';

const ICONS: Record<AppAlertType, IconName | null> = {
  DEFAULT: null,
  WARNING: 'warning',
  ERROR: 'error',
  INFO: 'info',
};

type AlertHeaderProps = Pick<
  AppAlertModalV2Props,
  'type' | 'title' | 'showIcon' | 'hideCloseBtn' | 'useCheckCloseIcon' | 'onClose' | 'themeOverride'
>;

export function AlertHeader({
  type = AppAlertType.DEFAULT,
  title,
  showIcon,
  hideCloseBtn,
  useCheckCloseIcon,
  onClose,
  themeOverride,
}: AlertHeaderProps) {
  const colors = useThemeColors(themeOverride);
  const color = { DEFAULT: colors.codBlack, WARNING: colors.yellow, ERROR: colors.red, INFO: colors.codBlack }[type];
  const icon = ICONS[type];
  return (
    <View style={styles.line}>
      <View style={styles.title}>
        {icon && (title || showIcon) && <Icon name={icon} color={color} />}
        {title && (
          <AppText type="titleMd" color={color} maxFontSizeMultiplier={1.2} role="heading" style={styles.text}>
            {title}
          </AppText>
        )}
      </View>
      {hideCloseBtn ? (
        <View style={styles.noButton} />
      ) : (
        <AppIconButton
          type="transparent"
          iconSize={24}
          icon={<Icon name={useCheckCloseIcon ? 'check' : 'close'} color={colors.codBlack} />}
          accessibilityLabel={useCheckCloseIcon ? spoken.done : spoken.close}
          onPress={onClose}
          trackingEvent={{ name: 'Close Alert Modal Pressed', properties: { title } }}
          testID={appAlertModalTestIDs.button.closeButton}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', paddingLeft: SPACING.s16, paddingRight: SPACING.s8 },
  title: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: SPACING.s8, paddingVertical: SPACING.s8 },
  text: { flexShrink: 1 },
  noButton: { height: SPACING.s44 },
});
