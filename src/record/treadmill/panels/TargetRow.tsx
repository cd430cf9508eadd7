import { StyleSheet, View } from 'react-native';

import { AppText } from '@/ui/AppText';
import { AppTouchable } from '@/ui/AppTouchable';
import { Icon } from '@/ui/Icon';
import { COLORS_V2, hexWithOpacity, SPACING, Themes, useTheme } from '@/ui/theme';

import { FIGURE } from '../../components/RecordMetric';

interface Adjustment {
  /** For screen readers. */
  labels: { decrease: string; increase: string };
  canDecrease: boolean;
  canIncrease: boolean;
  /** What a long press changes it by. */
  largeAmount: number;
  adjust(increase: boolean, amount?: number): void;
}

interface TargetRowProps {
  color: string;
  value: string;
  unit?: string;
  caption: string;
  hasSmallCaption: boolean;
  /** Without it the row has no buttons. */
  adjustment?: Adjustment;
  /** The value was pressed. */
  onReset(): void;
}

/** One setting of the treadmill between its two buttons, large enough to be hit at a run. */
export function TargetRow({ color, value, unit, caption, hasSmallCaption, adjustment, onReset }: TargetRowProps) {
  const isDark = useTheme() === Themes.dark;
  const ink = isDark ? color : COLORS_V2.primary.white;
  return (
    <View style={[styles.row, !isDark && { backgroundColor: color }]}>
      {adjustment && <AdjustButton increase={false} ink={ink} adjustment={adjustment} />}
      <AppTouchable onPress={() => onReset()} style={styles.label}>
        <View style={styles.line}>
          <AppText {...FIGURE} type="titleXxl" color={ink} usesTabularNums>
            {value}
          </AppText>
          {!!unit && (
            <AppText {...FIGURE} type="titleMd" color={ink}>
              {unit}
            </AppText>
          )}
        </View>
        <AppText {...FIGURE} type={hasSmallCaption ? 'titleXs' : 'titleSm'} color={ink}>
          {caption}
        </AppText>
      </AppTouchable>
      {adjustment && <AdjustButton increase ink={ink} adjustment={adjustment} />}
    </View>
  );
}

function AdjustButton({ increase, ink, adjustment }: { increase: boolean; ink: string; adjustment: Adjustment }) {
  const { labels, canDecrease, canIncrease, largeAmount, adjust } = adjustment;
  const isEnabled = increase ? canIncrease : canDecrease;
  return (
    <AppTouchable
      aria-label={increase ? labels.increase : labels.decrease}
      haptic="selection"
      disabled={!isEnabled}
      onPress={() => adjust(increase)}
      onLongPress={() => adjust(increase, largeAmount)}
      style={styles.button}
    >
      <View style={[styles.face, { backgroundColor: hexWithOpacity(ink, 0.2) }, !isEnabled && styles.disabled]}>
        <Icon name={increase ? 'plus' : 'minus'} size={SPACING.s32} color={ink} />
      </View>
    </AppTouchable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', minHeight: SPACING.s80, borderRadius: SPACING.s16, overflow: 'hidden' },
  label: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  line: { flexDirection: 'row', alignItems: 'baseline', gap: SPACING.s4 },
  button: { minWidth: SPACING.s80, minHeight: SPACING.s80 },
  face: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  disabled: { opacity: 0.5 },
});
