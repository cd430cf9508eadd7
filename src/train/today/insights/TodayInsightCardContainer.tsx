import type { ReactNode } from 'react';
import { useWindowDimensions, View } from 'react-native';

import { PremiumGradient } from '@/ui/PremiumGradient';
import { SkiaShadow } from '@/ui/SkiaShadow';
import { makeStyles, SPACING } from '@/ui/theme';

/** The least side of a card. */
export const INSIGHTS_CARD_SIZE = 155;

/** A card is a fixed square: larger texts would leave it. */
export const SMALL_PRINT = { maxFontSizeMultiplier: 1.2 } as const;
export const SHRINKS = { ...SMALL_PRINT, numberOfLines: 1, adjustsFontSizeToFit: true } as const;

const SHADOW_ROOM = { top: SPACING.s12, bottom: SPACING.s12, left: SPACING.s4, right: SPACING.s4 };

/** Two to the window's width. */
export const useCardSide = () => Math.max(useWindowDimensions().width / 2 - SPACING.s16, INSIGHTS_CARD_SIZE);

interface TodayInsightCardContainerProps {
  displayPremiumBackground?: boolean;
  /** Fills the card behind its content. */
  background?: ReactNode;
  testID: string;
  children: ReactNode;
}

export function TodayInsightCardContainer({
  displayPremiumBackground = false,
  background,
  testID,
  children,
}: TodayInsightCardContainerProps) {
  const styles = useStyles();
  const side = useCardSide();
  return (
    <SkiaShadow type="card" canvasRadius={SPACING.s16} canvasPadding={SHADOW_ROOM}>
      <View accessible testID={testID} style={[styles.card, { width: side, height: side }]}>
        {displayPremiumBackground && <PremiumGradient />}
        {background}
        <View style={styles.content}>{children}</View>
      </View>
    </SkiaShadow>
  );
}

const useStyles = makeStyles((colors) => ({
  card: { overflow: 'hidden', borderRadius: SPACING.s16, backgroundColor: colors.white },
  content: { flex: 1, padding: SPACING.s16 },
}));
