import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { isIOS } from '@/platform/device';
import { GoogleMaps } from '@/running/map/GoogleMaps';
import { AppImage } from '@/ui/AppImage';
import { Logo } from '@/ui/Logo';
import { ProfileIcon } from '@/ui/ProfileIcon';
import { SPACING, Themes, useTheme, useThemeColors } from '@/ui/theme';

import { ActivityLapsChart } from '../../detail/laps/ActivityLapsChart';
import type { MapReports } from '../card/ShareWorkoutBackgroundMapImage';
import type { ViewShot } from '../card/ShareWorkoutCardBackgroundImage';
import { BackgroundId, type ShareCardData } from '../vocabulary';
import { PassportCell } from './PassportCell';
import { ShareWorkoutPassportDateAndLocation } from './ShareWorkoutPassportDateAndLocation';
import { ShareWorkoutPassportGraph } from './ShareWorkoutPassportGraph';
import { ShareWorkoutPassportGraphic } from './ShareWorkoutPassportGraphic';
import { ShareWorkoutPassportMap } from './ShareWorkoutPassportMap';
import { ShareWorkoutPassportMetrics } from './ShareWorkoutPassportMetrics';
import { ShareWorkoutPassportTitle } from './ShareWorkoutPassportTitle';

export interface ShareWorkoutPassportCardProps extends MapReports {
  shareData: ShareCardData;
  backgroundId: BackgroundId;
  selectedImage?: string;
  cardHeight: number;
  /** The live parts that the editor photographs. */
  mapViewShot?: ViewShot;
  passportBackgroundViewShot?: ViewShot;
  passportElevationGraphViewShot?: ViewShot;
  passportPaceGraphViewShot?: ViewShot;
  /** Their pictures, drawn in their place. */
  passportBackgroundImage?: string;
  passportMapGraphicImage?: string;
  passportElevationGraphImage?: string;
  passportPaceGraphImage?: string;
  themeOverride?: Themes;
  /** Given where the runner may change the title. */
  onChangeTitle?: (title: string) => void;
}

const LOGO_WIDTH = 49;

const isPhoto = (backgroundId: BackgroundId) =>
  backgroundId === BackgroundId.GALLERY || backgroundId === BackgroundId.CAMERA;

/** Whether a live map lies in one of the cells. A photo takes its place, and on iOS sends it to the corner. */
export const hasMapCell = ({ routeCoordinates }: ShareCardData, backgroundId: BackgroundId): boolean =>
  routeCoordinates.length > 1 && (backgroundId === BackgroundId.MAP || (isIOS() && isPhoto(backgroundId)));

/** The whole run in a grid of cells, like a page of a passport. */
export function ShareWorkoutPassportCard({
  shareData,
  backgroundId,
  selectedImage,
  cardHeight,
  mapViewShot,
  passportBackgroundViewShot,
  passportElevationGraphViewShot,
  passportPaceGraphViewShot,
  passportBackgroundImage,
  passportMapGraphicImage,
  passportElevationGraphImage,
  passportPaceGraphImage,
  themeOverride,
  onChangeTitle,
  onMapRender,
  onMapLoaded,
}: ShareWorkoutPassportCardProps) {
  const theme = useTheme(themeOverride);
  const colors = useThemeColors(theme);
  const { width } = useWindowDimensions();
  const { laps, targets, uom, elevationGraph, paceGraph } = shareData;

  const hasRoute = shareData.routeCoordinates.length > 1;
  const isMap = backgroundId === BackgroundId.MAP;
  const isMapWithoutRoute = isMap && !hasRoute;
  const hasMapAtTop = !isMap && hasMapCell(shareData, backgroundId);
  const hasElevation = elevationGraph.data.length > 0;
  const hasPace = paceGraph.data.length > 0;
  const isHalfWidth = hasElevation && hasPace;
  const map = {
    shareData,
    mapViewShot,
    passportMapGraphicImage,
    themeOverride: theme,
    onMapRender,
    onMapLoaded,
  };

  return (
    <View
      testID="share-passport"
      style={[styles.frame, { width, height: cardHeight, backgroundColor: colors.darkOverlay }]}
    >
      {hasRoute &&
        (passportBackgroundImage ? (
          <AppImage source={{ uri: passportBackgroundImage }} style={StyleSheet.absoluteFill} />
        ) : (
          <View ref={passportBackgroundViewShot} collapsable={false} style={[StyleSheet.absoluteFill, styles.clipped]}>
            <BackgroundMap shareData={shareData} theme={theme} />
          </View>
        ))}
      <View style={[styles.grid, { height: width }]}>
        <View style={styles.row}>
          <PassportCell theme={theme} weight={1} style={styles.centred}>
            {hasMapAtTop ? (
              <ShareWorkoutPassportMap {...map} height="150%" mapEdgePadding={SMALL_MAP_PADDING} showLabels={false} />
            ) : (
              <ProfileIcon profileUri={shareData.profilePicture} />
            )}
          </PassportCell>
          <PassportCell theme={theme} weight={4}>
            <ShareWorkoutPassportTitle shareData={shareData} themeOverride={theme} onChangeTitle={onChangeTitle} />
          </PassportCell>
        </View>
        <View style={[styles.row, styles.tall]}>
          <View style={styles.column}>
            <PassportCell theme={theme} weight={1}>
              <ShareWorkoutPassportMetrics {...shareData} themeOverride={theme} />
            </PassportCell>
            <PassportCell theme={theme} weight={1} style={styles.padded}>
              <ActivityLapsChart
                laps={laps ?? []}
                targets={targets}
                uom={uom}
                chartHeight="100%"
                containerStyle={styles.laps}
                themeOverride={theme}
                isPassport
                isHalfWidth={!isMapWithoutRoute}
              />
            </PassportCell>
          </View>
          {!isMapWithoutRoute && (
            <PassportCell theme={theme} weight={2}>
              <ShareWorkoutPassportGraphic {...map} backgroundId={backgroundId} selectedImage={selectedImage} />
            </PassportCell>
          )}
        </View>
        {(hasElevation || hasPace) && (
          <View style={styles.row}>
            {hasElevation && (
              <PassportCell theme={theme} weight={1}>
                <ShareWorkoutPassportGraph
                  graph={elevationGraph}
                  viewShot={passportElevationGraphViewShot}
                  image={passportElevationGraphImage}
                  halfWidth={isHalfWidth}
                  themeOverride={theme}
                />
              </PassportCell>
            )}
            {hasPace && (
              <PassportCell theme={theme} weight={1}>
                <ShareWorkoutPassportGraph
                  graph={paceGraph}
                  viewShot={passportPaceGraphViewShot}
                  image={passportPaceGraphImage}
                  colorOverride={colors.graphNeptune}
                  halfWidth={isHalfWidth}
                  themeOverride={theme}
                />
              </PassportCell>
            )}
          </View>
        )}
        <View style={styles.row}>
          <PassportCell theme={theme} weight={4} style={styles.padded}>
            <ShareWorkoutPassportDateAndLocation {...shareData} themeOverride={theme} />
          </PassportCell>
          <PassportCell theme={theme} weight={1} style={styles.centred}>
            <Logo width={LOGO_WIDTH} color={colors.codBlack} />
          </PassportCell>
        </View>
      </View>
    </View>
  );
}

/** In the other theme, so that the cells stand out. */
function BackgroundMap({ shareData, theme }: { shareData: ShareCardData; theme: Themes }) {
  return (
    <GoogleMaps
      staticMap
      disableZoom
      disableScroll
      hideMarkers
      gradientBottom
      loadingEnabled={false}
      showLabels={false}
      routeCoordinates={shareData.routeCoordinates}
      routeStrokeWidth={0}
      themeOverride={theme === Themes.light ? Themes.dark : Themes.light}
      style={styles.map}
    />
  );
}

const SMALL_MAP_PADDING = { top: SPACING.s8, right: SPACING.s8, bottom: SPACING.s44, left: SPACING.s8 };

const styles = StyleSheet.create({
  frame: { overflow: 'hidden', justifyContent: 'center' },
  clipped: { overflow: 'hidden' },
  map: { width: '100%', height: '110%' },
  grid: { padding: SPACING.s4 },
  row: { flex: 1, flexDirection: 'row' },
  tall: { flex: 2 },
  column: { flex: 3 },
  centred: { alignItems: 'center', justifyContent: 'center' },
  padded: { padding: SPACING.s8 },
  laps: { paddingTop: 0, marginBottom: 0 },
});
