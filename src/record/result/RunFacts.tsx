import type { BottomSheetModal } from '@gorhom/bottom-sheet';
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import type { UnitOfMeasurementV2 } from '@/api/enums';
import { ActivityMetadata } from '@/running/activity/ActivityMetadata';
import { RODGpsSignal } from '@/running/activity/RODGpsSignal';
import { getGeolocationAccuracyStatus } from '@/running/recording/location';
import type { RecordedActivity, RecordedActivitySummary } from '@/running/recording/model';
import { RecordResultMetric } from '@/running/saving/RecordResultMetric';
import { strings } from '@/text';
import { convertMeters, convertMsToDigitDisplay, convertSpeedToPace, RECORD_UNIT_MAP_SHORT } from '@/text/units';
import { BasicTextBottomSheet } from '@/ui/BasicTextBottomSheet';
import { SPACING, useThemeColors } from '@/ui/theme';

const texts = strings.recordActivity;

/** When the run took place, and how good its GPS signal was. */
export function RunCircumstances({ activity }: { activity: RecordedActivity }) {
  const sheet = useRef<BottomSheetModal>(null);
  const accuracy = activity.averageGpsAccuracy;
  return (
    <View style={styles.circumstances}>
      <View style={styles.share}>
        <ActivityMetadata activity={activity} />
      </View>
      {typeof accuracy === 'number' && (
        <RODGpsSignal gpsAccuracy={getGeolocationAccuracyStatus(accuracy)} onPress={() => sheet.current?.present()} />
      )}
      <BasicTextBottomSheet
        bottomSheetModalRef={sheet}
        title={texts.poorGpsTitle}
        text={texts.poorGpsDescription}
        dismissText={texts.warningDismissButton}
      />
    </View>
  );
}

interface RunTotalsProps {
  summary: RecordedActivitySummary;
  unit: UnitOfMeasurementV2;
  usesEstimates?: boolean;
}

export function RunTotals({ summary, unit, usesEstimates }: RunTotalsProps) {
  const look = { textColor: useThemeColors().codBlack, style: styles.share };
  const unitText = RECORD_UNIT_MAP_SHORT[unit];
  return (
    <View style={styles.totals}>
      <RecordResultMetric
        {...look}
        label={texts.distance}
        text={convertMeters(summary.distance, unit)}
        unit={unitText}
        estimatedMetric={usesEstimates}
      />
      <RecordResultMetric {...look} label={texts.time} text={convertMsToDigitDisplay(summary.movingTime)} />
      <RecordResultMetric
        {...look}
        label={texts.averagePaceShort}
        text={convertSpeedToPace({ speed: summary.averageSpeed, toUnit: unit })}
        unit={`/${unitText}`}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  circumstances: { flexDirection: 'row', alignItems: 'flex-end', gap: SPACING.s8, marginBottom: SPACING.s16 },
  totals: { flexDirection: 'row', marginBottom: SPACING.s20 },
  share: { flex: 1 },
});
