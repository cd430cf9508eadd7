import { StyleSheet, View } from 'react-native';

import type { TrackingEvent } from '@/services/analytics';
import { AppButton, type AppButtonType } from '@/ui/AppButton';
import { SPACING, type Themes } from '@/ui/theme';

export interface ActionCardButton {
  /** Shown in capitals. */
  text: string;
  onPress: () => void;
  type?: AppButtonType;
  themeOverride?: Themes;
  loading?: boolean;
  disabled?: boolean;
  trackingEvent?: TrackingEvent;
}

interface CardButtonsProps {
  primaryBtn?: ActionCardButton;
  secondaryBtn?: ActionCardButton;
  stretchPrimaryBtn?: boolean;
  theme: Themes;
}

export function CardButtons({ primaryBtn, secondaryBtn, stretchPrimaryBtn, theme }: CardButtonsProps) {
  const sharesRow = !!secondaryBtn || stretchPrimaryBtn;
  return (
    <View style={styles.row}>
      {primaryBtn && <CardButton button={primaryBtn} type="primary" theme={theme} fills={sharesRow} />}
      {secondaryBtn && <CardButton button={secondaryBtn} type="text" theme={theme} fills />}
    </View>
  );
}

interface CardButtonProps {
  button: ActionCardButton;
  type: AppButtonType;
  theme: Themes;
  fills?: boolean;
}

function CardButton({ button: { text, ...button }, type, theme, fills }: CardButtonProps) {
  return (
    <AppButton
      type={type}
      size="small"
      themeOverride={theme}
      transparentBackground
      textStyle={styles.label}
      containerStyle={fills && styles.fills}
      {...button}
    >
      {text}
    </AppButton>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: SPACING.s8 },
  fills: { flex: 1 },
  label: { textTransform: 'uppercase' },
});
