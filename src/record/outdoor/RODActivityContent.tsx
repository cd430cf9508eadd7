import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { UnitOfMeasurementV2 } from '@/api/enums';
import { clock } from '@/platform/clock';
import { RODGpsSignal } from '@/running/activity/RODGpsSignal';
import { GoogleMaps } from '@/running/map/GoogleMaps';
import type { Coordinate } from '@/running/recording/model';
import { strings } from '@/text';
import { AppText } from '@/ui/AppText';
import { ANIMATION_DELAY } from '@/ui/motion';
import { useIsSeen } from '@/ui/motion/useIsSeen';
import { hexWithOpacity, makeStyles, SPACING } from '@/ui/theme';

import { RecordLapList, type WithLiveLap } from '../components/laps/RecordLapList';
import { recordActivityTestIDs } from '../components/testIDs';
import { useRecordActivitySelector } from '../RecordActivityProvider';
import { thinRoute } from './thinRoute';

interface LapsProps {
  unit: UnitOfMeasurementV2;
  recordBannersHeight: number;
}

interface RODActivityContentProps extends LapsProps {
  showLaps: boolean;
  /** The header's sheet lies over the map. */
  isCovered: boolean;
  useUiV2?: boolean;
  useGeolocationV2?: boolean;
}

/** The body of the outdoor record screen: the map with the GPS signal, or the laps. */
export function RODActivityContent({
  showLaps,
  isCovered,
  useUiV2,
  useGeolocationV2,
  ...laps
}: RODActivityContentProps) {
  const styles = useStyles();
  if (showLaps) return <RODActivityLaps {...laps} />;
  return (
    <View style={styles.fill}>
      <RODActivityMap isCovered={isCovered} v2={useUiV2} />
      {!isCovered && (
        <View style={styles.signal}>
          <LiveSignal />
          {useGeolocationV2 && (
            <AppText type="bodyXs" aria-hidden>
              {strings.recordActivity.secondLocationSource}
            </AppText>
          )}
        </View>
      )}
    </View>
  );
}

function LiveSignal() {
  return <RODGpsSignal gpsAccuracy={useRecordActivitySelector((recorder) => recorder.currentGpsAccuracy)} />;
}

function RODActivityMap({ isCovered, v2 }: { isCovered: boolean; v2?: boolean }) {
  const gpsEnabled = useRecordActivitySelector((recorder) => recorder.gpsEnabled);
  const isResting = useLateWaking(isCovered);
  const isSeen = useIsSeen() && !isResting;
  // A map that isn't seen keeps the route that it had.
  const seen = useRecordActivitySelector((recorder) => (isSeen ? recorder.coordinates : undefined));
  const [route, setRoute] = useState<readonly Coordinate[]>(seen ?? []);
  if (seen && seen !== route) setRoute(seen);
  return (
    <GoogleMaps
      routeCoordinates={thinRoute(route)}
      gpsEnabled={gpsEnabled}
      isCovered={isResting}
      useInsetForButtons
      gradientTop={!v2}
      gradientBottom
      style={StyleSheet.absoluteFill}
      testID={recordActivityTestIDs.map}
    />
  );
}

/** Drawing hours of route takes a moment, which the answer to a press on Pause must not wait for. */
function useLateWaking(isCovered: boolean) {
  const [isResting, setIsResting] = useState(isCovered);
  if (isCovered && !isResting) setIsResting(true);
  useEffect(() => {
    if (isCovered) return;
    const timer = clock.setTimeout(() => setIsResting(false), ANIMATION_DELAY.dly100);
    return () => clock.clearTimeout(timer);
  }, [isCovered]);
  return isResting;
}

function RODActivityLaps({ unit, recordBannersHeight }: LapsProps) {
  const run = useRecordActivitySelector((recorder) => ({
    laps: recorder.laps,
    steps: recorder.flatSteps,
    currentStepIndex: recorder.currentStepIndex,
  }));
  return (
    <RecordLapList
      {...run}
      WithLiveLap={WithOutdoorLap}
      distanceUnit={unit}
      recordBannersHeight={recordBannersHeight}
    />
  );
}

const WithOutdoorLap: WithLiveLap = ({ children }) =>
  children(
    useRecordActivitySelector((recorder) => ({
      distance: recorder.lapDistance,
      averageSpeed: recorder.lapAverageSpeed,
      // The card shows whole seconds.
      movingTime: recorder.lapMovingTime - (recorder.lapMovingTime % 1000),
      lapIntensity: recorder.flatSteps[recorder.currentStepIndex]?.intensity,
    })),
  );

const useStyles = makeStyles((colors) => ({
  fill: { flex: 1 },
  signal: {
    position: 'absolute',
    left: SPACING.s16,
    bottom: SPACING.s8,
    flexDirection: 'row',
    alignItems: 'baseline',
    gap: SPACING.s4,
    paddingVertical: SPACING.s4,
    paddingHorizontal: SPACING.s8,
    borderRadius: SPACING.s8,
    backgroundColor: hexWithOpacity(colors.background, 0.8),
  },
}));
