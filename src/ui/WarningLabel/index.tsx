import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';

import { AppText, type TextType } from '@/ui/AppText';
import { Icon } from '@/ui/Icon';
import { COLORS_V2, SPACING } from '@/ui/theme';
import { useAnnouncement } from '@/ui/useAnnouncement';

interface WarningLabelProps {
  label: string;
  /** Keeps the room, so that what lies below doesn't jump. */
  hide?: boolean;
  textType?: TextType;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  iconSize?: number;
}

export const WarningLabel = (props: WarningLabelProps) => <Label {...props} color={COLORS_V2.secondary.yellow} />;

/** The same for what the runner can't go on with. */
export const ErrorLabel = (props: WarningLabelProps) => <Label {...props} color={COLORS_V2.secondary.red} />;

function Label({
  label,
  hide,
  textType = 'bodySm',
  style,
  textStyle,
  iconSize = 20,
  color,
}: WarningLabelProps & { color: string }) {
  useAnnouncement(hide ? undefined : label);
  return (
    <View
      aria-hidden={hide}
      aria-live="polite"
      style={[{ flexDirection: 'row', alignItems: 'center', opacity: hide ? 0 : 1 }, style]}
    >
      <View style={{ marginRight: SPACING.s4 }}>
        <Icon name="warning" size={iconSize} color={color} />
      </View>
      <AppText type={textType} color={color} style={[{ flex: 1 }, textStyle]}>
        {label}
      </AppText>
    </View>
  );
}
