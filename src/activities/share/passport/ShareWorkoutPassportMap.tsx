import { type DimensionValue, StyleSheet, View } from 'react-native';

import type { EdgePadding } from '@/platform/map';
import { GoogleMaps } from '@/running/map/GoogleMaps';
import { AppImage } from '@/ui/AppImage';
import { hexWithOpacity, type Themes, useThemeColors } from '@/ui/theme';

import { MapCredit } from '../card/MapCredit';
import type { MapReports } from '../card/ShareWorkoutBackgroundMapImage';
import type { ViewShot } from '../card/ShareWorkoutCardBackgroundImage';
import type { ShareCardData } from '../vocabulary';

export interface ShareWorkoutPassportMapProps extends MapReports {
  shareData: ShareCardData;
  passportMapGraphicImage?: string;
  mapViewShot?: ViewShot;
  themeOverride?: Themes;
  /** It reaches beyond its cell, which hides the library's own credit. */
  height?: DimensionValue;
  mapEdgePadding?: EdgePadding;
  showLabels?: boolean;
}

const ROUTE_WIDTH = 4;

/** A map of the run that fills a cell. */
export function ShareWorkoutPassportMap({
  shareData,
  passportMapGraphicImage,
  mapViewShot,
  themeOverride,
  height = '120%',
  mapEdgePadding,
  showLabels = true,
  ...reports
}: ShareWorkoutPassportMapProps) {
  const { shuttleGrey } = useThemeColors(themeOverride);
  return (
    <>
      {passportMapGraphicImage ? (
        <AppImage source={{ uri: passportMapGraphicImage }} style={StyleSheet.absoluteFill} />
      ) : (
        <View ref={mapViewShot} collapsable={false} style={[StyleSheet.absoluteFill, styles.clipped]}>
          <GoogleMaps
            {...reports}
            staticMap
            disableZoom
            disableScroll
            hideMarkers
            routeCoordinates={shareData.routeCoordinates}
            routeStrokeWidth={ROUTE_WIDTH}
            edgePadding={mapEdgePadding}
            showLabels={showLabels}
            themeOverride={themeOverride}
            style={{ width: '100%', height }}
          />
        </View>
      )}
      <MapCredit isSmall color={hexWithOpacity(shuttleGrey.text, 0.8)} />
    </>
  );
}

const styles = StyleSheet.create({ clipped: { overflow: 'hidden' } });
