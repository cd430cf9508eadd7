import { AppIconButton } from '@/ui/AppIconButton';
import { Icon, type IconName } from '@/ui/Icon';
import { COLORS_V2, SPACING, useThemeColors } from '@/ui/theme';

interface HeaderButtonProps {
  icon: IconName;
  accessibilityLabel: string;
  onPress: () => void;
  testID?: string;
}

/** Dark enough to be seen over a map. */
export function HeaderButton({ icon, ...buttonProps }: HeaderButtonProps) {
  const { recordHeaderBtn } = useThemeColors();
  return (
    <AppIconButton
      {...buttonProps}
      type="primaryDark"
      size="small"
      radius={SPACING.s8}
      icon={<Icon name={icon} color={COLORS_V2.primary.white} />}
      iconSize={SPACING.s24}
      style={{ backgroundColor: recordHeaderBtn.background }}
    />
  );
}
