import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { spoken } from '@/text/spoken';
import { AppAlertModalV2 } from '@/ui/AppAlertModalV2';
import { AppText } from '@/ui/AppText';
import { AppTouchable } from '@/ui/AppTouchable';
import { Icon } from '@/ui/Icon';
import { HIT_SLOP, SPACING, useThemeColors } from '@/ui/theme';

interface LapsTargetLegendProps {
  title: string;
  legendColour: string;
  /** An explanation behind an info button. */
  tooltipProps?: { title: string; message: string };
}

export function LapsTargetLegend({ title, legendColour, tooltipProps }: LapsTargetLegendProps) {
  const { shuttleGrey } = useThemeColors();
  const [isExplaining, setIsExplaining] = useState(false);
  return (
    <View style={styles.row}>
      <View style={[styles.dot, { backgroundColor: legendColour }]} />
      <AppText type="labelSm" color={shuttleGrey.text} textTransform="uppercase" maxFontSizeMultiplier={1.2}>
        {title}
      </AppText>
      {tooltipProps && (
        <>
          <AppTouchable aria-label={spoken.about(title)} hitSlop={HIT_SLOP.s12} onPress={() => setIsExplaining(true)}>
            <Icon name="info" size={14} color={shuttleGrey.text} />
          </AppTouchable>
          <AppAlertModalV2 {...tooltipProps} isOpen={isExplaining} onClose={() => setIsExplaining(false)} />
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: SPACING.s4 },
  dot: { width: SPACING.s12, height: SPACING.s12, borderRadius: SPACING.s6 },
});
