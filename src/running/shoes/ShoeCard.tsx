import { View } from 'react-native';

import type { Shoe, UnitOfMeasurementV2 } from '@/api';
import { strings } from '@/text';
import { convertMetersRounded, RECORD_UNIT_MAP_SHORT } from '@/text/units';
import { AppText } from '@/ui/AppText';
import { AppTouchable } from '@/ui/AppTouchable';
import { Icon } from '@/ui/Icon';
import { SkiaShadow } from '@/ui/SkiaShadow';
import { CIRCLE_BORDER_RADIUS, makeStyles, SPACING, useThemeColors } from '@/ui/theme';

import { DistanceProgressBar } from './DistanceProgressBar';
import { getShoeInfoLabel } from './shoe';

interface ShoeCardProps {
  shoe: Shoe;
  unit: UnitOfMeasurementV2;
  /** The flat look of one choice among several. */
  stealth?: boolean;
  /** Highlights the card, or doesn't, whether or not the shoe is the active one. */
  forceActive?: boolean;
  onPress?: () => void;
}

export const shoeCardTestIDs = { card: 'shoe-card' };

export function ShoeCard({ shoe, unit, stealth, forceActive, onPress }: ShoeCardProps) {
  const colors = useThemeColors();
  const styles = useStyles();
  const isHighlighted = forceActive ?? !!shoe.active;
  const color = stealth && isHighlighted ? colors.white : colors.codBlack;
  const detailColor = stealth ? color : colors.shuttleGrey.text;
  const whole = (meters?: number | null) => convertMetersRounded(meters, unit, 0);

  const card = (
    <AppTouchable
      testID={shoeCardTestIDs.card}
      {...(stealth && { role: 'radio', 'aria-checked': isHighlighted })}
      disabled={!onPress}
      onPress={onPress}
      style={[styles.card, !stealth ? styles.raised : isHighlighted ? styles.chosen : styles.flat]}
    >
      <View style={styles.texts}>
        <View style={styles.title}>
          <AppText type="bodyMdBold" color={color} numberOfLines={2} style={styles.name}>
            {shoe.name}
          </AppText>
          {(stealth ? shoe.active : isHighlighted) && (
            <View style={styles.pill}>
              <AppText type="labelBoldSm" color={colors.white}>
                {strings.myShoes.shoeCard.active}
              </AppText>
            </View>
          )}
        </View>
        <AppText color={detailColor}>{getShoeInfoLabel(shoe)}</AppText>
        <AppText color={detailColor}>
          {whole(shoe.distance) + (shoe.targetDistance ? `/${whole(shoe.targetDistance)} ` : ' ')}
          {RECORD_UNIT_MAP_SHORT[unit]}
        </AppText>
        {!stealth && <DistanceProgressBar distance={shoe.distance} targetDistance={shoe.targetDistance} />}
      </View>
      {!stealth && onPress && <Icon name="chevronRight" size={SPACING.s16} color={colors.newGrey} />}
    </AppTouchable>
  );

  if (stealth) return card;
  return (
    <SkiaShadow type="card" canvasRadius={RADIUS}>
      {card}
    </SkiaShadow>
  );
}

const RADIUS = SPACING.s12;

const useStyles = makeStyles((colors) => ({
  card: { flexDirection: 'row', alignItems: 'center', gap: SPACING.s12, padding: SPACING.s16, borderRadius: RADIUS },
  raised: { backgroundColor: colors.white, borderWidth: 1, borderColor: colors.porcelain.border },
  flat: { backgroundColor: colors.chatBubbleBackground },
  chosen: { backgroundColor: colors.codBlack },
  texts: { flex: 1, gap: SPACING.s4 },
  title: { flexDirection: 'row', alignItems: 'center', gap: SPACING.s8 },
  name: { flexShrink: 1, minWidth: 0 },
  pill: {
    paddingVertical: SPACING.s2,
    paddingHorizontal: SPACING.s8,
    borderRadius: CIRCLE_BORDER_RADIUS,
    backgroundColor: colors.burntSienna,
  },
}));
