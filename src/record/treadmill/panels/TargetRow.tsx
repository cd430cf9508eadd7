import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { clock } from '@/platform/clock';
import { AppText } from '@/ui/AppText';
import { AppTouchable } from '@/ui/AppTouchable';
import { COLORS_V2, SPACING, Themes, useTheme } from '@/ui/theme';

import { FIGURE, FigureLine } from '../../components/RecordMetric';
import { AdjustButton, type Adjustment } from './AdjustButton';

interface TargetRowProps {
  color: string;
  value: string;
  unit?: string;
  caption: string;
  hasSmallCaption: boolean;
  /** Without it the row has no buttons. */
  adjustment?: Adjustment;
  /** Makes a button of the value. */
  onReset?: () => void;
}

const TYPES = { value: 'titleXxl', unit: 'titleMd' } as const;

/** Hasty taps beside the value drift onto it, and would undo what they have done. */
const DRIFT_MS = 1000;

/** One setting of the treadmill between its two buttons, large enough to be hit at a run. */
export function TargetRow({ color, value, unit, caption, hasSmallCaption, adjustment, onReset }: TargetRowProps) {
  const isDark = useTheme() === Themes.dark;
  const ink = isDark ? color : COLORS_V2.primary.white;
  const touchedAt = useRef(-Infinity);

  function reset() {
    const now = clock.now();
    const isDrift = Math.abs(now - touchedAt.current) < DRIFT_MS;
    touchedAt.current = now;
    if (!isDrift) onReset?.();
  }

  const noteTouch = () => void (touchedAt.current = clock.now());
  const button = { ink, value, onTouchStart: noteTouch };
  const figure = (
    <>
      <FigureLine value={value} unit={unit} types={TYPES} color={ink} style={styles.line} />
      <AppText {...FIGURE} type={hasSmallCaption ? 'titleXs' : 'titleSm'} color={ink}>
        {caption}
      </AppText>
    </>
  );

  return (
    <View style={[styles.row, !isDark && { backgroundColor: color }]}>
      {adjustment && <AdjustButton {...button} increase={false} adjustment={adjustment} />}
      {onReset ? (
        <AppTouchable onPress={reset} style={styles.label}>
          {figure}
        </AppTouchable>
      ) : (
        <View accessible style={styles.label}>
          {figure}
        </View>
      )}
      {adjustment && <AdjustButton {...button} increase adjustment={adjustment} />}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', minHeight: SPACING.s80, borderRadius: SPACING.s16, overflow: 'hidden' },
  label: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  line: { gap: SPACING.s4 },
});
