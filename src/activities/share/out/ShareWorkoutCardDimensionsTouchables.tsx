import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { AppText } from '@/ui/AppText';
import { AppTouchable } from '@/ui/AppTouchable';
import { SkiaShadow } from '@/ui/SkiaShadow';
import { SPACING, useThemeColors } from '@/ui/theme';

import { AVAILABLE_CARD_DIMENSIONS, type CardDimensions } from '../vocabulary';

interface ShareWorkoutCardDimensionsTouchablesProps {
  cardDimensions: CardDimensions;
  onPressDimensionsTouchable: (dimensions: CardDimensions) => void;
}

/** One chip for each ratio, with a frame of its shape. */
export function ShareWorkoutCardDimensionsTouchables({
  cardDimensions,
  onPressDimensionsTouchable,
}: ShareWorkoutCardDimensionsTouchablesProps) {
  const { burntSienna, codBlack, porcelain, whiteBackground } = useThemeColors();
  const side = useWindowDimensions().width / AVAILABLE_CARD_DIMENSIONS.length;
  return (
    <View style={styles.row}>
      {AVAILABLE_CARD_DIMENSIONS.map((dimensions) => {
        const [across, down] = dimensions;
        const isCurrent = dimensions.join() === cardDimensions.join();
        const label = dimensions.join(' : ');
        const frame = { width: FRAME * side, height: (FRAME * side * down) / across };
        return (
          <View key={label} style={{ width: side }}>
            <SkiaShadow type="card" canvasRadius={SPACING.s8}>
              <AppTouchable
                aria-label={label}
                aria-pressed={isCurrent}
                onPress={() => onPressDimensionsTouchable(dimensions)}
                style={[
                  styles.chip,
                  { backgroundColor: whiteBackground, borderColor: isCurrent ? burntSienna : porcelain.border },
                ]}
              >
                <View style={[styles.frame, frame, { borderColor: isCurrent ? burntSienna : codBlack }]}>
                  <AppText type="labelSm" color={isCurrent ? burntSienna : codBlack} maxFontSizeMultiplier={1.2}>
                    {label}
                  </AppText>
                </View>
              </AppTouchable>
            </SkiaShadow>
          </View>
        );
      })}
    </View>
  );
}

/** A frame's width, as a share of its chip's. */
const FRAME = 0.4;

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  chip: { aspectRatio: 1, alignItems: 'center', justifyContent: 'center', borderWidth: 1, borderRadius: SPACING.s8 },
  frame: { alignItems: 'center', justifyContent: 'center', borderWidth: 1, borderRadius: SPACING.s4 },
});
