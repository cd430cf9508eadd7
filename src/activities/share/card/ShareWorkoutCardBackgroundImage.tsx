import type { ComponentRef, Ref } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';

import { AppImage } from '@/ui/AppImage';
import { PremiumGradient } from '@/ui/PremiumGradient';
import { COLORS_V2, Themes } from '@/ui/theme';

import { BackgroundId, type DataVisualId, type ShareCardData } from '../vocabulary';
import { type MapReports, ShareWorkoutBackgroundMapImage } from './ShareWorkoutBackgroundMapImage';

/** Lets a view be photographed. */
export type ViewShot = Ref<ComponentRef<typeof View>>;

interface ShareWorkoutCardBackgroundImageProps extends MapReports {
  shareData: ShareCardData;
  backgroundId: BackgroundId;
  dataVisualId: DataVisualId;
  selectedImage?: string;
  /** A photographed map, in the place of the live one. */
  mapBackgroundImage?: string;
  mapViewShot?: ViewShot;
  themeOverride?: Themes;
  hideMapLabels?: boolean;
}

const { codBlack, burntSienna, neptune } = COLORS_V2.primary;

/** The plain backgrounds. */
export const BACKGROUND_FILLS: Partial<Record<BackgroundId, string>> = {
  BLANK: codBlack,
  BURNT_SIENNA: burntSienna,
  NEPTUNE: neptune,
};

export const hasMapBackground = ({ routeCoordinates }: ShareCardData, backgroundId: BackgroundId): boolean =>
  backgroundId === BackgroundId.MAP && routeCoordinates.length > 1;

/** What lies behind everything else on a card. */
export function ShareWorkoutCardBackgroundImage({
  shareData,
  backgroundId,
  dataVisualId,
  selectedImage,
  mapBackgroundImage,
  mapViewShot,
  ...map
}: ShareWorkoutCardBackgroundImageProps) {
  const { width } = useWindowDimensions();

  if (hasMapBackground(shareData, backgroundId)) {
    if (mapBackgroundImage) {
      return <AppImage source={{ uri: mapBackgroundImage }} style={StyleSheet.absoluteFill} />;
    }
    return (
      <View ref={mapViewShot} collapsable={false} style={[StyleSheet.absoluteFill, styles.clipped]}>
        <ShareWorkoutBackgroundMapImage
          {...map}
          routeCoordinates={shareData.routeCoordinates}
          width={width}
          dataVisualId={dataVisualId}
        />
      </View>
    );
  }
  if (backgroundId === BackgroundId.CAMERA || backgroundId === BackgroundId.GALLERY) {
    return selectedImage ? <AppImage source={{ uri: selectedImage }} style={StyleSheet.absoluteFill} /> : null;
  }
  const fill = BACKGROUND_FILLS[backgroundId];
  if (fill) return <View style={[StyleSheet.absoluteFill, { backgroundColor: fill }]} />;
  return (
    <>
      <PremiumGradient themeOverride={backgroundId === BackgroundId.GRADIENT_DARK ? Themes.dark : Themes.light} />
      <Contours width={width} />
    </>
  );
}

/** Lines of equal height, as on a walker's map. */
function Contours({ width }: { width: number }) {
  return (
    <Svg width={width} height={width} viewBox="0 0 100 100" style={styles.contours} aria-hidden>
      <Path d={CONTOURS} stroke={COLORS_V2.primary.white} strokeOpacity={0.12} strokeWidth={0.5} fill="none" />
    </Svg>
  );
}

const hill = (x: number, y: number, size: number) =>
  `M${x - size} ${y}c0 ${-size * 0.7} ${size * 0.5} ${-size * 0.9} ${size} ${-size * 0.8}` +
  `s${size * 1.2} ${size * 0.1} ${size * 1.1} ${size * 0.8}s${-size * 0.4} ${size * 1.1} ${-size * 1.1} ${size}` +
  `s${-size} ${-size * 0.3} ${-size} ${-size}z`;

const CONTOURS =
  [6, 12, 19, 27, 36, 46, 57].map((size) => hill(78, 26, size)).join('') +
  [5, 10, 16, 23, 31].map((size) => hill(14, 84, size)).join('');

const styles = StyleSheet.create({
  clipped: { overflow: 'hidden' },
  contours: { position: 'absolute', top: 0, left: 0 },
});
