import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';

import type { UnitOfMeasurementV2 } from '@/api/enums';
import { useFontScale } from '@/platform/textSize';
import { getPlanColors } from '@/running/plan/look/getPlanColors';
import { getPlanImage } from '@/running/plan/look/getPlanImage';
import { PlanIcon } from '@/running/plan/look/PlanIcon';
import { getRaceImageURIFromName } from '@/running/races/getRaceImageURIFromName';
import { strings } from '@/text';
import { AppButton } from '@/ui/AppButton';
import { AppImage } from '@/ui/AppImage';
import { AppText } from '@/ui/AppText';
import { BADGE_SIZES, COLORS_V2, hexWithOpacity, SPACING, useThemeColors } from '@/ui/theme';
import { useIsSmallScreen } from '@/ui/useIsSmallScreen';
import { useMeasuredHeight } from '@/ui/useMeasuredHeight';

type Maybe<T> = T | null | undefined;

/** Height to width of the plan pictures. */
export const IMAGE_ASPECT_RATIO = 56 / 107;

export interface PlanCardProps {
  id?: string;
  title?: Maybe<string>;
  weeks?: Maybe<number>;
  /** In kilometres. */
  distance?: Maybe<number>;
  /** Null names the distance instead: "Half-Marathon". */
  uom?: UnitOfMeasurementV2 | null;
  tagline?: Maybe<string>;
  taglineNumLines?: number;
  iconText?: Maybe<string>;
  color?: Maybe<string>;
  imageId?: Maybe<string>;
  /** Shown where the plan has no picture of its own. */
  raceImage?: Maybe<string>;
  raceImageUrl?: Maybe<string>;
  onPressLearnMore?: () => void;
}

/** One training plan on a tall picture card that fills its place. */
export function PlanCard({
  id,
  title,
  weeks,
  distance,
  uom = 'KILOMETERS',
  tagline,
  taglineNumLines = 3,
  iconText,
  color,
  imageId,
  raceImage,
  raceImageUrl,
  onPressLearnMore,
}: PlanCardProps) {
  const { burntSienna } = useThemeColors();
  const hasRoomForTagline = useFontScale() <= (useIsSmallScreen() ? 1.1 : 1.3);
  const [cardHeight, onLayoutCard] = useMeasuredHeight();
  const [textHeight, onLayoutText] = useMeasuredHeight();
  const badge = badgeSize(cardHeight, textHeight);

  const racePicture = raceImageUrl ? { uri: raceImageUrl } : getRaceImageURIFromName(raceImage);
  const picture = getPlanImage(imageId) ?? (raceImage ? racePicture : undefined);
  const { planWeeksDistance, weeksDistance, learnMore } = strings.common;

  return (
    <View
      onLayout={onLayoutCard}
      style={[styles.card, { backgroundColor: burntSienna, borderColor: getPlanColors(color).darkBgColor }]}
    >
      {picture && <AppImage source={picture} style={StyleSheet.absoluteFill} />}
      <LinearGradient colors={DARKENING} style={StyleSheet.absoluteFill} />
      <View style={styles.badge}>
        <PlanIcon color={color} iconText={iconText} imageId={imageId} size={badge} hideImage />
      </View>
      <View onLayout={onLayoutText} style={styles.text}>
        <AppText type="titleMd" color={TEXT_COLOR} numberOfLines={1}>
          {title}
        </AppText>
        {!!weeks && (
          <AppText type="bodyMd" color={TEXT_COLOR} numberOfLines={1}>
            {uom ? planWeeksDistance(weeks, distance, uom) : weeksDistance(weeks, distance)}
          </AppText>
        )}
        {!!tagline && hasRoomForTagline && (
          <AppText
            type="bodySm"
            color={TEXT_COLOR}
            maxFontSizeMultiplier={1.5}
            numberOfLines={onPressLearnMore ? taglineNumLines : taglineNumLines + 2}
          >
            {tagline}
          </AppText>
        )}
        {onPressLearnMore && (
          <AppButton
            type="secondary"
            size="small"
            testID="learn-more-button"
            onPress={onPressLearnMore}
            trackingEvent={{ name: 'Plan Card Learn More Pressed', properties: { planId: id } }}
            containerStyle={styles.button}
          >
            {learnMore}
          </AppButton>
        )}
      </View>
    </View>
  );
}

const TIGHT_CARD = 335;

/** Large text on a small phone leaves the badge little room. */
function badgeSize(cardHeight: number, textHeight: number) {
  const room = cardHeight - textHeight - SPACING.s32;
  if (cardHeight >= TIGHT_CARD && room >= BADGE_SIZES.xlarge) return 'xlarge';
  return cardHeight > 0 && room < BADGE_SIZES.large - SPACING.s8 ? 'small' : 'large';
}

const { black, porcelain: TEXT_COLOR } = COLORS_V2.primary;
const DARKENING = [hexWithOpacity(black, 0.7), black] as const;

const styles = StyleSheet.create({
  card: { flex: 1, borderRadius: SPACING.s16, borderWidth: SPACING.s2, overflow: 'hidden', padding: SPACING.s16 },
  badge: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  text: { gap: SPACING.s4 },
  button: { alignSelf: 'flex-start', marginTop: SPACING.s12 },
});
