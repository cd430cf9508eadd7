import { useNavigation } from '@react-navigation/native';
import { LinearGradient } from 'expo-linear-gradient';
import { useMemo, useRef } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { GetFullActivityQuery } from '@/api';
import type { Coordinate, MapCamera } from '@/platform/map';
import { ActivityMetadata } from '@/running/activity/ActivityMetadata';
import { getActivityColor, isRunActivityType } from '@/running/activity/kinds';
import { GoogleMaps } from '@/running/map/GoogleMaps';
import { useRunnersUnit } from '@/running/questions/useRunnersUnit';
import { useHasRendered } from '@/services/hooks/useHasRendered';
import { openLink } from '@/services/links';
import { navigateTo } from '@/services/navigation';
import {
  type ActivitySummaryRouteParams,
  keepRecord,
  ROUTE_ACTIVITY_MAP,
  ROUTE_SHARE_WORKOUT_SCREEN,
} from '@/services/routes';
import { strings } from '@/text';
import { STRAVA_ACTIVITIES_LINK } from '@/text/constants/links';
import { spoken } from '@/text/spoken';
import { RECORD_UNIT_MAP_SHORT } from '@/text/units';
import { AppButton } from '@/ui/AppButton';
import { buttonSizeStyles } from '@/ui/AppButton/looks';
import { AppTouchable } from '@/ui/AppTouchable';
import { RunningTrackGradientHeader } from '@/ui/DynamicHeaderScreen/GradientHeader';
import { Icon } from '@/ui/Icon';
import { SCROLL_EVENT_THROTTLE } from '@/ui/motion/scroll';
import { hexWithOpacity, makeStyles, SPACING, useThemeColors } from '@/ui/theme';

import { RecordMetricSummary } from '../figures/RecordMetricSummary';
import { activitySummaryScreenTestIDs as testIDs } from '../testIDs';
import { type FullActivity, shouldDisplayStravaSync } from './activityFacts';
import { ActivityTitle } from './ActivityTitle';
import { decodePolyline } from './decodePolyline';
import { graphsOf } from './graphs';
import { BestEffortsCard, PerformanceCards } from './PerformanceCards';
import { RunnersNotes } from './RunnersNotes';
import { shareWorkoutData } from './shareWorkoutData';
import { StravaSyncButton } from './StravaSyncButton';
import type { Classification } from './useRunTypeClassification';
import type { ScrollFades } from './useScrollFades';

interface ActivityPageProps {
  activity: FullActivity;
  profile: GetFullActivityQuery['userProfile'];
  params: ActivitySummaryRouteParams;
  classification: Classification;
  fades: ScrollFades;
}

/** Scrolls up over the route's map, or begins with a running track. Its heavy parts follow the first frame. */
export function ActivityPage({ activity, profile, params: opening, classification, fades }: ActivityPageProps) {
  const navigation = useNavigation();
  const styles = useStyles();
  const { background, graphNeptune } = useThemeColors();
  const insets = useSafeAreaInsets();
  const hasRendered = useHasRendered();
  const fittedCamera = useRef<MapCamera>(undefined);

  const { mapPolyline, streams, stravaActivities, plannedWorkoutMetadataV2: planned } = activity;
  const unit = useRunnersUnit();
  const routeCoordinates = useMemo(() => decodePolyline(mapPolyline ?? ''), [mapPolyline]);
  const graphs = useMemo(() => graphsOf(streams, unit, graphNeptune), [streams, unit, graphNeptune]);
  // Once it is unlinked, it no longer belongs to the plan that it was opened with.
  const params = activity.workoutId ? opening : { activityId: opening.activityId };
  const isRun = isRunActivityType(activity.type);
  const canSync = shouldDisplayStravaSync(activity, !!profile?.stravaToken);
  const { start, headerHeight, titleHeight, onScroll } = fades;

  const openMap = () =>
    navigateTo(navigation, ROUTE_ACTIVITY_MAP, {
      coordinatesKey: keepRecord<readonly Coordinate[]>(routeCoordinates),
      initialMapCamera: fittedCamera.current,
    });

  const share = () => {
    const data = shareWorkoutData(activity, { params, unit, picture: profile?.picture, routeCoordinates, graphs });
    navigateTo(navigation, ROUTE_SHARE_WORKOUT_SCREEN, { dataKey: keepRecord(data) });
  };

  const title = <ActivityTitle activity={activity} unit={unit} classification={classification} fades={fades} />;

  return (
    <>
      {!!mapPolyline && hasRendered && (
        <MapLayer route={routeCoordinates} fades={fades} onFit={(camera) => (fittedCamera.current = camera)} />
      )}
      <Animated.ScrollView
        onScroll={onScroll}
        scrollEventThrottle={SCROLL_EVENT_THROTTLE}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.page}
      >
        {mapPolyline ? (
          <AppTouchable aria-label={spoken.openMap} onPress={openMap} style={{ height: start }} />
        ) : (
          <RunningTrackGradientHeader
            viewHeight={start + headerHeight + titleHeight}
            backgroundColor={getActivityColor(activity)}
            fadeOutColor={background}
          >
            <View style={[styles.trackTitle, { marginTop: start + headerHeight }]}>{title}</View>
          </RunningTrackGradientHeader>
        )}
        <View
          style={[
            styles.page,
            { paddingTop: mapPolyline ? SPACING.s48 : SPACING.s8, paddingBottom: insets.bottom + SPACING.s32 },
          ]}
        >
          <LinearGradient colors={[hexWithOpacity(background, 0), background]} style={styles.fade} />
          <View style={styles.paper} />
          <View style={styles.facts}>
            {!!mapPolyline && <View>{title}</View>}
            <ActivityMetadata
              activity={activity}
              customPlanName={planned?.planDetails?.shortPlanName}
              externalStravaActivityId={stravaActivities?.find((copy) => copy.stravaActivityId)?.stravaActivityId}
              onOpenStravaLink={(id) => openLink(STRAVA_ACTIVITIES_LINK + encodeURIComponent(id))}
              linkedPlan={params.linkedPlan}
              linkedRace={params.linkedRace}
            />
          </View>
          {isRun && <RecordMetricSummary activity={activity} uom={unit} unitShort={RECORD_UNIT_MAP_SHORT[unit]} />}
          <View style={[styles.buttons, (isRun || canSync) && styles.roomForButtons]}>
            {hasRendered && canSync && (
              <StravaSyncButton activityId={activity.id} isRun={isRun} containerStyle={styles.button} />
            )}
            {hasRendered && isRun && (
              <AppButton
                iconLeft={<Icon name="share" />}
                onPress={share}
                trackingEvent={{ name: 'Share Run Pressed' }}
                containerStyle={styles.button}
                testID={testIDs.shareRunButton}
              >
                {strings.trainDayDetailScreen.shareBtn}
              </AppButton>
            )}
          </View>
          <View style={styles.sections}>
            <RunnersNotes activity={activity} unit={unit} />
            <BestEffortsCard activity={activity} />
            {hasRendered && <PerformanceCards activity={activity} unit={unit} graphs={graphs} />}
          </View>
        </View>
      </Animated.ScrollView>
    </>
  );
}

interface MapLayerProps {
  route: readonly Coordinate[];
  fades: ScrollFades;
  onFit: (camera: MapCamera) => void;
}

/** A share of the window's height. */
const MAP_HEIGHT = 0.65;
const ROUTE_INSET = 50;

function MapLayer({ route, fades: { start, headerHeight, map, mapCover }, onFit }: MapLayerProps) {
  const styles = useStyles();
  const height = MAP_HEIGHT * useWindowDimensions().height;
  const bottom = ROUTE_INSET + (start + headerHeight) / 2;
  return (
    <Animated.View aria-hidden style={[styles.mapLayer, { height }, map]}>
      <GoogleMaps
        staticMap
        disableZoom
        disableScroll
        gradientBottom
        routeCoordinates={route}
        edgePadding={{ top: ROUTE_INSET, right: ROUTE_INSET, left: ROUTE_INSET, bottom }}
        setFitCamera={onFit}
        style={StyleSheet.absoluteFill}
        testID="activity-map"
      />
      <Animated.View style={[styles.mapCover, mapCover]} />
    </Animated.View>
  );
}

/** The map shows through this much of the page's top. */
const FADE_HEIGHT = 200;

const useStyles = makeStyles(({ background }) => ({
  mapLayer: { position: 'absolute', top: 0, left: 0, right: 0, pointerEvents: 'none' },
  mapCover: { ...StyleSheet.absoluteFill, backgroundColor: background },
  page: { flexGrow: 1 },
  trackTitle: { paddingHorizontal: SPACING.s12 },
  fade: { position: 'absolute', top: 0, left: 0, right: 0, height: FADE_HEIGHT },
  paper: { ...StyleSheet.absoluteFill, top: FADE_HEIGHT, backgroundColor: background },
  facts: { gap: SPACING.s8, paddingHorizontal: SPACING.s16, paddingBottom: SPACING.s16 },
  buttons: { flexDirection: 'row', gap: SPACING.s12, marginTop: SPACING.s16, paddingHorizontal: SPACING.s16 },
  // They come a frame later, and must not push the page down.
  roomForButtons: { minHeight: buttonSizeStyles.medium.height },
  button: { flex: 1 },
  sections: { gap: SPACING.s32, marginTop: SPACING.s32, paddingHorizontal: SPACING.s8 },
}));
