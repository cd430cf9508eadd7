import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useEffectEvent, useLayoutEffect, useState } from 'react';
import { ActivityIndicator, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { cameraFitting, type Coordinate, type EdgePadding, type MapCamera, MapView } from '@/platform/map';
import { serviceUrl } from '@/services/addresses';
import { isIOS } from '@/services/environment';
import { spoken } from '@/text/spoken';
import { AppImage } from '@/ui/AppImage';
import { Icon } from '@/ui/Icon';
import { AppLocalImage, getLocalImage } from '@/ui/localImages';
import { ANIMATION_DURATION } from '@/ui/motion';
import { useIsSeen } from '@/ui/motion/useIsSeen';
import { OUT_OF_REACH } from '@/ui/outOfReach';
import { hexWithOpacity, SPACING, Themes, useTheme, useThemeColors } from '@/ui/theme';

import { MapButton } from './MapButton';
import { GoogleMapsStyleDark, GoogleMapsStyleLight } from './mapStyles';
import { useMapCamera, WIDEST_ZOOM } from './useMapCamera';

export interface GoogleMapsProps {
  testID?: string;
  style?: StyleProp<ViewStyle>;
  /** A static map fits itself to every new list: keep it the same between draws. */
  routeCoordinates?: readonly Coordinate[];
  routeStrokeWidth?: number;
  routeStrokeColor?: string;
  /** Shows and follows the runner, unless the map is static. */
  gpsEnabled?: boolean;
  /** Something lies over it: it rests, and is out of a screen reader's and a keyboard's reach. */
  isCovered?: boolean;
  /** Shows the whole route, with its start and end. */
  staticMap?: boolean;
  gradientTop?: boolean;
  gradientBottom?: boolean;
  /** Takes all buttons away too. */
  disableZoom?: boolean;
  disableScroll?: boolean;
  /** With `buttonsOnTop`: keep them below the status bar. */
  useInsetForButtons?: boolean;
  /** A static map gets a button that shows the whole route again. */
  enableFitToCoordinates?: boolean;
  hideMarkers?: boolean;
  edgePadding?: EdgePadding;
  initialMapCamera?: MapCamera;
  showZoomButtons?: boolean;
  buttonsOnTop?: boolean;
  themeOverride?: Themes;
  /** Told of the camera after each fit and gesture, with a whole zoom level. */
  setFitCamera?: (camera: MapCamera) => void;
  loadingEnabled?: boolean;
  showLabels?: boolean;
  onMapRender?: () => void;
  /** The map can be captured as a picture. */
  onMapLoaded?: () => void;
}

const NO_ROUTE: readonly Coordinate[] = [];
const EDGE_PADDING: EdgePadding = { top: 50, right: 50, bottom: 50, left: 50 };
const WIDE_VIEW = { center: { latitude: 51.5, longitude: -0.12 }, zoom: WIDEST_ZOOM };

/** The app's one map: a finished route, or the live one around the runner. */
export function GoogleMaps({
  testID,
  style,
  routeCoordinates = NO_ROUTE,
  routeStrokeWidth = 6,
  routeStrokeColor,
  gpsEnabled = false,
  isCovered,
  staticMap = false,
  gradientTop,
  gradientBottom,
  disableZoom = false,
  disableScroll = false,
  useInsetForButtons,
  enableFitToCoordinates,
  hideMarkers,
  edgePadding: { top, right, bottom, left } = EDGE_PADDING,
  initialMapCamera,
  showZoomButtons,
  buttonsOnTop,
  themeOverride,
  setFitCamera,
  loadingEnabled = true,
  showLabels = true,
  onMapRender,
  onMapLoaded,
}: GoogleMapsProps) {
  const theme = useTheme(themeOverride);
  const colors = useThemeColors(themeOverride);
  const insets = useSafeAreaInsets();
  const isSeen = useIsSeen() && !isCovered;
  const [size, setSize] = useState<{ width: number; height: number }>();
  const [isReady, setIsReady] = useState(false);

  // A map is costly to build, and one that starts covered may never be looked at.
  const [isWanted, setIsWanted] = useState(!isCovered);
  if (!isCovered && !isWanted) setIsWanted(true);

  const isLive = gpsEnabled && !staticMap;
  const [wasLive, setWasLive] = useState(isLive);
  if (isLive && !wasLive) setWasLive(true);

  const { mapRef, ...camera } = useMapCamera({
    isReady,
    isLive,
    isLocked: disableZoom,
    firstZoom: initialMapCamera?.zoom,
    setFitCamera,
  });
  const fitted = staticMap && size ? cameraFitting(routeCoordinates, size, { top, right, bottom, left }) : undefined;

  const aim = useEffectEvent(() => (fitted ? camera.jumpTo(fitted) : camera.catchUp()));
  useEffect(() => aim(), [isReady, fitted?.zoom, fitted?.center.latitude, fitted?.center.longitude]);

  const tellOfRender = useEffectEvent(() => onMapRender?.());
  // Before anything is drawn: a button that waits for the map would take a quick press, and lose it.
  useLayoutEffect(() => tellOfRender(), []);

  const hasMarkers = staticMap && !hideMarkers && routeCoordinates.length > 1;
  const markers = hasMarkers
    ? [
        marker(AppLocalImage.MAP_MARKER_START, routeCoordinates[0]!),
        marker(AppLocalImage.MAP_MARKER_END, routeCoordinates.at(-1)!),
      ]
    : [];
  const fade = (opacity: number) => hexWithOpacity(colors.background, opacity);
  const buttonsAt = buttonsOnTop ? { top: useInsetForButtons ? insets.top + SPACING.s8 : SPACING.s20 } : { bottom: 5 };

  return (
    <View
      testID={testID}
      {...(isCovered && OUT_OF_REACH)}
      style={[style, styles.clipped]}
      onLayout={({ nativeEvent: { layout } }) => {
        // In a browser a screen that lies behind another has no size.
        if (layout.width > 0 && layout.height > 0) setSize({ width: layout.width, height: layout.height });
      }}
    >
      {size && isWanted && (
        <MapView
          ref={mapRef}
          styleUrl={serviceUrl('MAP_STYLE_URL')}
          rules={theme === Themes.dark ? GoogleMapsStyleDark(showLabels) : GoogleMapsStyleLight(showLabels)}
          firstCamera={fitted ?? initialMapCamera ?? WIDE_VIEW}
          route={routeCoordinates}
          routeColor={routeStrokeColor ?? colors.burntSienna}
          routeWidth={routeStrokeWidth}
          markers={markers}
          showsUserLocation={wasLive && isSeen}
          zoomEnabled={!disableZoom}
          scrollEnabled={!disableScroll}
          onReady={() => setIsReady(true)}
          onLoaded={onMapLoaded}
          onMovedByHand={camera.onMovedByHand}
          onCameraRested={camera.onCameraRested}
          onUserLocation={camera.onUserLocation}
        />
      )}
      {!isReady && (
        <View style={[styles.cover, { backgroundColor: colors.whiteBackground }]}>
          {loadingEnabled && isWanted && <ActivityIndicator aria-label={spoken.loading} color={colors.burntSienna} />}
        </View>
      )}
      {isReady && isIOS() && <Animated.View style={[styles.cover, FADE_OUT, { backgroundColor: colors.background }]} />}
      {gradientTop && <LinearGradient colors={[fade(1), fade(0.6), fade(0)]} style={[styles.fade, styles.topFade]} />}
      {gradientBottom && (
        <LinearGradient colors={[fade(0), fade(1), fade(1)]} style={[styles.fade, styles.bottomFade]} />
      )}
      {!disableZoom && (
        <View style={[styles.buttons, buttonsAt]}>
          {showZoomButtons && (
            <>
              <MapButton
                accessibilityLabel={spoken.zoomIn}
                icon={<Icon name="plus" />}
                themeOverride={themeOverride}
                onPress={camera.zoomIn}
              />
              <MapButton
                accessibilityLabel={spoken.zoomOut}
                icon={<Icon name="minus" />}
                themeOverride={themeOverride}
                onPress={camera.zoomOut}
              />
            </>
          )}
          {!staticMap && (
            <MapButton
              accessibilityLabel={spoken.recentre}
              icon={<Icon name="locate" color={colors.white} />}
              radius={SPACING.s24}
              style={{ backgroundColor: colors.codBlack }}
              onPress={camera.recentre}
            />
          )}
          {staticMap && enableFitToCoordinates && (
            <MapButton
              accessibilityLabel={spoken.wholeRoute}
              icon={<Icon name="fullScreen" />}
              themeOverride={themeOverride}
              onPress={() => fitted && camera.jumpTo(fitted)}
            />
          )}
        </View>
      )}
    </View>
  );
}

const marker = (picture: AppLocalImage, coordinate: Coordinate) => ({
  id: picture,
  coordinate,
  view: <AppImage source={getLocalImage(picture)} style={styles.marker} />,
});

const FADE_OUT = {
  opacity: 0,
  animationName: { from: { opacity: 1 }, to: { opacity: 0 } },
  animationDuration: ANIMATION_DURATION.dur600,
};

const styles = StyleSheet.create({
  clipped: { overflow: 'hidden' },
  cover: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
  fade: { position: 'absolute', left: 0, right: 0, zIndex: 1, pointerEvents: 'none' },
  topFade: { top: 0, height: 30 },
  bottomFade: { bottom: -1, height: 60 },
  buttons: { position: 'absolute', right: SPACING.s20, zIndex: 3, gap: SPACING.s8 },
  marker: { width: 20, height: 20 },
});
