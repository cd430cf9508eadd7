import { type ReactNode, useId } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { ClipPath, Defs, Image, Path } from 'react-native-svg';

import { getRaceImageURIFromName } from '@/running/races/getRaceImageURIFromName';
import { AppImage } from '@/ui/AppImage';
import { AppText } from '@/ui/AppText';
import { getLocalImage } from '@/ui/localImages';
import { BADGE_SIZES, type BadgeSize, COLORS_V2, hexWithOpacity, SPACING } from '@/ui/theme';
import { ON_PICTURE } from '@/ui/theme/onPicture';

import { getPlanColors } from '../getPlanColors';
import { getPlanImage } from '../getPlanImage';
import { BADGE_PATH, BADGE_SIDE } from './badge';

interface PlanIconProps {
  iconText?: string | null;
  color?: string | null;
  size?: BadgeSize;
  /** Takes the text's place. */
  icon?: ReactNode;
  imageId?: string | null;
  /** A race's picture is shown instead of the plan's. */
  raceImage?: string | null;
  raceImageUrl?: string | null;
  hideImage?: boolean;
  /** Lets what lies behind the badge shine through. */
  noBackground?: boolean;
  isInstant?: boolean;
}

/** A plan's badge: its distance or short name on a dark shape in the plan's colour, over its picture. */
export function PlanIcon({
  iconText,
  color,
  size = 'xlarge',
  icon,
  imageId,
  raceImage,
  raceImageUrl,
  hideImage = false,
  noBackground = false,
  isInstant,
}: PlanIconProps) {
  const clip = useId();
  const side = SIDES[size];
  const square = { width: side, height: side };
  if (isInstant) return <AppImage source={getLocalImage('INSTANT_WORKOUT')} style={square} />;
  if (!iconText && !icon) return null;

  const racePicture = raceImage ? (raceImageUrl ? { uri: raceImageUrl } : getRaceImageURIFromName(raceImage)) : null;
  const picture = hideImage || noBackground ? null : (racePicture ?? getPlanImage(imageId));
  const opacity = noBackground ? SEE_THROUGH : picture ? 0 : 1;
  const [fontSize, lineHeight] = TEXT_SIZES[size];

  return (
    <View style={[square, styles.badge]}>
      <Svg width={side} height={side} viewBox={`0 0 ${BADGE_SIDE} ${BADGE_SIDE}`} style={StyleSheet.absoluteFill}>
        <Defs>
          <ClipPath id={clip}>
            <Path d={BADGE_PATH} />
          </ClipPath>
        </Defs>
        {picture && (
          <Image
            href={picture as never}
            width={BADGE_SIDE}
            height={BADGE_SIDE}
            preserveAspectRatio="xMidYMid slice"
            clipPath={`url(#${clip})`}
          />
        )}
        <Path
          d={BADGE_PATH}
          fill={hexWithOpacity(COLORS_V2.primary.codBlack, opacity)}
          stroke={getPlanColors(color).color}
          strokeWidth={OUTLINE}
        />
      </Svg>
      <View style={styles.content}>
        {icon ?? (
          <AppText
            type="labelBoldSm"
            allowFontScaling={false}
            numberOfLines={1}
            style={[styles.text, { fontSize, lineHeight }]}
          >
            {iconText}
          </AppText>
        )}
      </View>
    </View>
  );
}

/** In the badge's own units, of which it is 100 wide. */
const OUTLINE = 5;
const SEE_THROUGH = 0.4;

const SIDES: Record<BadgeSize, number> = { ...BADGE_SIZES, small: BADGE_SIZES.small - 6 };

/** Font size and line height of the badge's text. */
const TEXT_SIZES: Record<BadgeSize, [number, number]> = {
  xxsmall: [8, 10],
  xsmall: [10, 14],
  small: [14, 16],
  smallMedium: [15, 18],
  medium: [24, 32],
  large: [32, 46],
  xlarge: [42, 54],
  xxlarge: [50, 78],
};

const styles = StyleSheet.create({
  badge: { alignItems: 'center', justifyContent: 'center' },
  content: { marginBottom: -4 },
  text: {
    color: COLORS_V2.primary.white,
    fontStyle: 'italic',
    // Slanted letters reach out of their box.
    paddingHorizontal: SPACING.s4,
    ...ON_PICTURE,
    textShadowRadius: 4,
  },
});
