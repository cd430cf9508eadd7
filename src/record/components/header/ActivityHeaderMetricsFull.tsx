import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { strings } from '@/text';
import { NO_DISTANCE_STRING, NO_PACE_STRING, NO_TIME_STRING, RECORD_UNIT_MAP_SHORT } from '@/text/units';
import { ScrollSeparator } from '@/ui/ScrollSeparator';
import { SPACING } from '@/ui/theme';
import { useIsSmallScreen } from '@/ui/useIsSmallScreen';
import { useMeasuredHeight } from '@/ui/useMeasuredHeight';

import { RecordMetric } from '../RecordMetric';
import { activityHeaderMetricsFullTestIDs as testIDs } from '../testIDs';
import type { RunFigures } from './figures';

/** The figures of a run under way, large enough to be read with a swinging arm. */
export function ActivityHeaderMetricsFull({
  distanceUnits,
  hideLap,
  totalDistance = NO_DISTANCE_STRING,
  movingTime = NO_TIME_STRING,
  averagePace = NO_PACE_STRING,
  lapDistance = NO_DISTANCE_STRING,
  lapMovingTime = NO_TIME_STRING,
  lapPace = NO_PACE_STRING,
}: RunFigures & { hideLap?: boolean }) {
  const isSmall = useIsSmallScreen();
  const texts = strings.recordActivity;
  const unit = RECORD_UNIT_MAP_SHORT[distanceUnits];
  const time = { label: texts.time, text: movingTime, testID: testIDs.timeMetric };
  const pace = { text: averagePace, unit: `/${unit}`, textTestID: testIDs.paceMetricText };
  const distance = {
    label: texts.distance,
    text: totalDistance,
    unit,
    testID: testIDs.distanceMetric,
    textTestID: testIDs.distanceMetricText,
  };

  if (hideLap) {
    return (
      <Fitted gap={isSmall ? SPACING.s36 : SPACING.s56}>
        <RecordMetric {...time} size={isSmall ? 'large' : 'xlarge'} />
        <RecordMetric {...distance} size={isSmall ? 'xlarge' : 'xxlarge'} />
        <RecordMetric {...pace} label={texts.averagePace} size="medium" testID={testIDs.paceMetric} />
      </Fitted>
    );
  }

  const half = { size: isSmall ? 'medium' : 'large', style: styles.half } as const;
  return (
    <Fitted>
      <RecordMetric {...distance} size={isSmall ? 'large' : 'xxlarge'} />
      <View style={styles.pair}>
        <RecordMetric {...half} {...time} />
        <RecordMetric {...half} {...pace} label={texts.averagePaceShort} />
      </View>
      <ScrollSeparator style={{ margin: isSmall ? SPACING.s16 : SPACING.s24 }} />
      <RecordMetric
        label={texts.lapDistance}
        text={lapDistance}
        unit={unit}
        size={isSmall ? 'xlarge' : 'xxlarge'}
        testID={testIDs.lapDistanceMetric}
        textTestID={testIDs.lapDistanceMetricText}
      />
      <View style={styles.pair}>
        <RecordMetric {...half} label={texts.lapTime} text={lapMovingTime} testID={testIDs.lapTimeMetric} />
        <RecordMetric
          {...half}
          label={texts.lapPace}
          text={lapPace}
          unit={`/${unit}`}
          textTestID={testIDs.lapPaceMetricText}
        />
      </View>
    </Fitted>
  );
}

/** Shrinks the figures where a short screen, large text or a banner leaves them too little room. */
function Fitted({ gap, children }: { gap?: number; children: ReactNode }) {
  const [room, onLayoutRoom] = useMeasuredHeight();
  const [needed, onLayoutFigures] = useMeasuredHeight();
  const scale = room > 0 && needed > room ? room / needed : 1;
  return (
    <View onLayout={onLayoutRoom} style={styles.display}>
      <View onLayout={onLayoutFigures} style={{ gap, transform: [{ scale }] }}>
        {children}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  display: { flex: 1, justifyContent: 'center' },
  pair: { flexDirection: 'row', marginTop: SPACING.s8 },
  half: { flex: 1 },
});
