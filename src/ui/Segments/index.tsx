import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Animated from 'react-native-reanimated';

import { AppText, type TextType } from '@/ui/AppText';
import { AppTouchable } from '@/ui/AppTouchable';
import { ANIMATION_DURATION } from '@/ui/motion';
import { useTransition } from '@/ui/motion/useTransition';
import { SPACING } from '@/ui/theme';

interface SegmentsProps {
  labels: string[];
  selectedIndex: number;
  onSelect: (index: number) => void;
  /** Width of one segment; they share the row's width unless given. */
  segmentWidth?: number;
  radius: number;
  highlightColor: string;
  labelColor: string;
  selectedLabelColor: string;
  labelType: TextType;
  selectedLabelType: TextType;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** A row of choices whose highlight slides to the chosen one. */
export function Segments({
  labels,
  selectedIndex,
  onSelect,
  segmentWidth,
  radius,
  highlightColor,
  labelColor,
  selectedLabelColor,
  labelType,
  selectedLabelType,
  style,
  testID,
}: SegmentsProps) {
  const slide = useTransition('transform', ANIMATION_DURATION.dur300);
  const width = segmentWidth ?? (`${100 / labels.length}%` as const);
  return (
    <View role="radiogroup" testID={testID} style={[styles.row, style, { borderRadius: radius }]}>
      {selectedIndex >= 0 && (
        <Animated.View
          style={{
            position: 'absolute',
            top: 0,
            bottom: 0,
            left: 0,
            width,
            borderRadius: radius,
            backgroundColor: highlightColor,
            transform: [{ translateX: `${selectedIndex * 100}%` }],
            ...slide,
          }}
        />
      )}
      {labels.map((label, index) => {
        const isSelected = index === selectedIndex;
        return (
          <AppTouchable
            key={label}
            role="radio"
            aria-checked={isSelected}
            haptic="selection"
            // Some rows are low; beside each segment lies another.
            hitSlop={{ top: SPACING.s10, bottom: SPACING.s10 }}
            onPress={() => onSelect(index)}
            style={[styles.segment, { borderRadius: radius }, segmentWidth ? { width: segmentWidth } : styles.shared]}
          >
            <AppText
              type={isSelected ? selectedLabelType : labelType}
              color={isSelected ? selectedLabelColor : labelColor}
              numberOfLines={1}
              maxFontSizeMultiplier={1.2}
            >
              {label}
            </AppText>
          </AppTouchable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignSelf: 'flex-start' },
  segment: { height: '100%', alignItems: 'center', justifyContent: 'center' },
  shared: { flex: 1 },
});
