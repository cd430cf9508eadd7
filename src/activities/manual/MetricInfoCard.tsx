import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { AppText, type TextType } from '@/ui/AppText';
import { AppTouchable } from '@/ui/AppTouchable';
import { SPACING, useThemeColors } from '@/ui/theme';

interface MetricInfoCardProps {
  title: string;
  content?: string;
  onPress: () => void;
  align?: 'left' | 'center';
  contextTextType?: TextType;
  /** Of the content. */
  color?: string;
  layout?: 'vertical' | 'horizontal';
  testID?: string;
  children?: ReactNode;
}

/** Two or three cards share a line, so their texts have little room to grow. */
export const ONE_LINE = { numberOfLines: 1, adjustsFontSizeToFit: true, maxFontSizeMultiplier: 1.15 };

/** A figure under its name; a press opens the picker that changes it. */
export function MetricInfoCard({
  title,
  content,
  onPress,
  align = 'center',
  contextTextType = 'titleMd',
  color,
  layout = 'vertical',
  testID,
  children,
}: MetricInfoCardProps) {
  const { shuttleGrey } = useThemeColors();
  const line = { ...ONE_LINE, textAlign: align, style: styles[align] };
  return (
    <AppTouchable onPress={onPress} style={[styles.card, layout === 'horizontal' && styles.horizontal]}>
      <AppText {...line} type="labelLg" textTransform="uppercase" color={shuttleGrey.text}>
        {title}
      </AppText>
      {!!content && (
        <AppText {...line} type={contextTextType} color={color} testID={testID}>
          {content}
        </AppText>
      )}
      {children}
    </AppTouchable>
  );
}

const styles = StyleSheet.create({
  card: { paddingHorizontal: SPACING.s16, paddingVertical: SPACING.s12 },
  // A long line takes some of the padding before it shrinks.
  center: { marginHorizontal: -SPACING.s12, maxWidth: '150%' },
  left: { marginRight: -SPACING.s12, alignSelf: 'stretch', maxWidth: '150%' },
  horizontal: { alignItems: 'flex-start', justifyContent: 'space-between' },
});
