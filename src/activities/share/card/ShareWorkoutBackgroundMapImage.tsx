import { StyleSheet } from 'react-native';

import type { Coordinate } from '@/platform/map';
import { GoogleMaps } from '@/running/map/GoogleMaps';
import { SPACING, type Themes } from '@/ui/theme';

import { DataVisualId } from '../vocabulary';

/** A card's maps tell when they begin to draw, and when they can be photographed. */
export interface MapReports {
  onMapRender?: () => void;
  onMapLoaded?: () => void;
}

interface ShareWorkoutBackgroundMapImageProps extends MapReports {
  routeCoordinates: readonly Coordinate[];
  /** Of the card. */
  width: number;
  dataVisualId: DataVisualId;
  themeOverride?: Themes;
  hideMapLabels?: boolean;
}

const WITH_ROUTE: DataVisualId[] = [DataVisualId.ROUTE_AND_METRICS, DataVisualId.ROUTE_PLOT];
const ROUTE_WIDTH = 4;

/** A still map of the run, behind a whole card. */
export function ShareWorkoutBackgroundMapImage({
  routeCoordinates,
  width,
  dataVisualId,
  themeOverride,
  hideMapLabels,
  ...reports
}: ShareWorkoutBackgroundMapImageProps) {
  const overhang = width / 10;
  // Clear of the card's header and footer.
  const high = 2 * overhang + SPACING.s32;
  return (
    <GoogleMaps
      {...reports}
      staticMap
      disableZoom
      disableScroll
      hideMarkers
      gradientBottom
      routeCoordinates={routeCoordinates}
      routeStrokeWidth={WITH_ROUTE.includes(dataVisualId) ? ROUTE_WIDTH : 0}
      showLabels={!hideMapLabels}
      edgePadding={{ top: high, right: SPACING.s32, bottom: high, left: SPACING.s32 }}
      themeOverride={themeOverride}
      style={[styles.map, { top: -overhang, bottom: -overhang }]}
    />
  );
}

const styles = StyleSheet.create({ map: { position: 'absolute', left: 0, right: 0 } });
