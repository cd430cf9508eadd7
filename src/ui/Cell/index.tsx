import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

import { AppText } from '@/ui/AppText';
import { PremiumGradient } from '@/ui/PremiumGradient';
import { hexWithOpacity, makeStyles, SPACING, Themes, useThemeColors } from '@/ui/theme';

/** Where a cell stands in its group: joined cells look like one card. */
export type CellPosition = 'individual' | 'top' | 'middle' | 'bottom';

export interface CellGradient {
  colors: readonly [string, string, ...string[]];
  locations?: readonly [number, number, ...number[]];
}

interface CellProps {
  position?: CellPosition;
  hasBorder?: boolean;
  labelTop?: string;
  labelBottom?: string;
  /** Colours the border and the note under the card. */
  alertType?: 'warning' | 'error';
  /** Runs from left to right behind the content. */
  customGradient?: CellGradient;
  gradientWidthPercentage?: number;
  hasGradient?: boolean;
  styleCell?: StyleProp<ViewStyle>;
  styleContainer?: StyleProp<ViewStyle>;
  themeOverride?: Themes;
  testID?: string;
  children?: ReactNode;
}

export function cellPosition(index: number, count: number): CellPosition {
  if (count === 1) return 'individual';
  if (index === 0) return 'top';
  return index === count - 1 ? 'bottom' : 'middle';
}

/** The rounded card in which rows are grouped, with an optional heading above and note below. */
export function Cell({
  position = 'individual',
  hasBorder = true,
  labelTop,
  labelBottom,
  alertType,
  customGradient,
  gradientWidthPercentage = 100,
  hasGradient,
  styleCell,
  styleContainer,
  themeOverride,
  testID,
  children,
}: CellProps) {
  const colors = useThemeColors(themeOverride);
  const styles = useStyles(themeOverride);
  const alertColor = alertType && { warning: colors.yellow, error: colors.red }[alertType];
  return (
    <View style={styleContainer} testID={testID}>
      {labelTop && (
        <AppText type="labelLg" color={colors.shuttleGrey.text} style={styles.heading}>
          {labelTop}
        </AppText>
      )}
      <View
        style={[
          styles.card,
          styles[position],
          hasBorder ? !!alertColor && { borderColor: alertColor } : styles.borderless,
          styleCell,
        ]}
      >
        {customGradient && (
          <LinearGradient
            {...customGradient}
            start={{ x: 0, y: 0 }}
            end={{ x: 1, y: 0 }}
            style={[styles.gradient, { width: `${gradientWidthPercentage}%` }]}
          />
        )}
        {hasGradient && <PremiumGradient />}
        <View style={styleCell}>{children}</View>
      </View>
      {labelBottom && (
        <AppText type="bodyXs" color={alertColor ?? colors.shuttleGrey.text} style={styles.note}>
          {labelBottom}
        </AppText>
      )}
    </View>
  );
}

const RADIUS = SPACING.s12;

const useStyles = makeStyles((colors, theme) => {
  const top = { borderTopLeftRadius: RADIUS, borderTopRightRadius: RADIUS };
  const bottom = { borderBottomLeftRadius: RADIUS, borderBottomRightRadius: RADIUS };
  // A card's bottom line divides it from the next one.
  const joinedAbove = { borderTopWidth: 0 };
  return {
    heading: { marginLeft: SPACING.s16, marginBottom: SPACING.s4, textTransform: 'uppercase' },
    card: { overflow: 'hidden', borderWidth: 1, borderColor: colors.porcelain.border, backgroundColor: colors.white },
    individual: { ...top, ...bottom },
    top,
    middle: joinedAbove,
    bottom: { ...bottom, ...joinedAbove },
    borderless: {
      borderWidth: 0,
      backgroundColor: theme === Themes.light ? colors.white : hexWithOpacity(colors.darkGrey, 0.15),
    },
    gradient: { position: 'absolute', top: 0, bottom: 0, left: 0 },
    note: { marginLeft: SPACING.s16, marginTop: SPACING.s4 },
  };
});
