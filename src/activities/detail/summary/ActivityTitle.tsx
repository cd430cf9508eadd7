import type { BottomSheetModal } from '@gorhom/bottom-sheet';
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';

import { ActivityType, type UnitOfMeasurementV2 } from '@/api';
import { getActivityColor, getActivityRunType, getActivityTypeString } from '@/running/activity/kinds';
import { getRunActivityMetadata } from '@/running/activity/metadata';
import { RODGpsSignal } from '@/running/activity/RODGpsSignal';
import { getGeolocationAccuracyStatus } from '@/running/recording/location';
import { FeatureFlag, useFeatureFlags } from '@/services/flags';
import { strings } from '@/text';
import { convertMeters, RECORD_UNIT_MAP_SHORT } from '@/text/units';
import { AppText } from '@/ui/AppText';
import { BasicTextBottomSheet } from '@/ui/BasicTextBottomSheet';
import { hexWithOpacity, SPACING, useThemeColors } from '@/ui/theme';
import { WorkoutTypeIcon } from '@/ui/WorkoutTypeIcon';

import { AnalysingAIRunTypeButton } from '../runType/AnalysingAIRunTypeButton';
import { ANALYSING_BUTTON_SIZE } from '../runType/chips';
import { activitySummaryScreenTestIDs as testIDs } from '../testIDs';
import { displayNameOf, type FullActivity } from './activityFacts';
import type { Classification } from './useRunTypeClassification';
import type { ScrollFades } from './useScrollFades';

interface ActivityTitleProps {
  activity: FullActivity;
  unit: UnitOfMeasurementV2;
  classification: Classification;
  fades: Pick<ScrollFades, 'title' | 'onLayoutTitle'>;
}

/** The name, the kind and the distance, and under them how well the route was measured. */
export function ActivityTitle({ activity, unit, classification, fades: { title, onLayoutTitle } }: ActivityTitleProps) {
  const classifies = useFeatureFlags().evaluate({ flag: FeatureFlag.RUN_TYPE_CLASSIFICATION });
  const { id, type, runType, summary, instantWorkoutMetadata, averageGpsAccuracy } = activity;
  const hasTypeButton =
    classifies && type === ActivityType.Run && !getRunActivityMetadata(activity) && !instantWorkoutMetadata;

  return (
    <>
      <Animated.View onLayout={onLayoutTitle} style={title}>
        <AppText type="titleLg" role="heading" testID={testIDs.name}>
          {displayNameOf(activity)}
        </AppText>
        <View accessible={!hasTypeButton} style={styles.kind}>
          {hasTypeButton ? (
            <AnalysingAIRunTypeButton
              activityId={id}
              activityRunType={runType}
              {...classification}
              style={styles.chip}
            />
          ) : (
            <TypePill activity={activity} />
          )}
          {!!summary?.distance && (
            <AppText type="bodySm">{` • ${convertMeters(summary.distance, unit)}${RECORD_UNIT_MAP_SHORT[unit]}`}</AppText>
          )}
        </View>
      </Animated.View>
      {typeof averageGpsAccuracy === 'number' && <GpsQuality accuracy={averageGpsAccuracy} />}
    </>
  );
}

function TypePill({ activity }: { activity: FullActivity }) {
  const { codBlack } = useThemeColors();
  return (
    <View style={[styles.pill, { backgroundColor: hexWithOpacity(getActivityColor(activity), 0.3) }]}>
      {activity.type && (
        <WorkoutTypeIcon
          activityType={activity.type}
          runType={getActivityRunType(activity)}
          width={14}
          fill={codBlack}
        />
      )}
      <AppText type="bodySmBold">{getActivityTypeString(activity)}</AppText>
    </View>
  );
}

function GpsQuality({ accuracy }: { accuracy: number }) {
  const sheet = useRef<BottomSheetModal>(null);
  const { poorGpsTitle, poorGpsDescription, warningDismissButton } = strings.recordActivity;
  return (
    <View style={styles.signal}>
      <RODGpsSignal gpsAccuracy={getGeolocationAccuracyStatus(accuracy)} onPress={() => sheet.current?.present()} />
      <BasicTextBottomSheet
        bottomSheetModalRef={sheet}
        title={poorGpsTitle}
        text={poorGpsDescription}
        dismissText={warningDismissButton}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  kind: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', marginVertical: SPACING.s8 },
  chip: { marginRight: SPACING.s4 },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACING.s4,
    height: ANALYSING_BUTTON_SIZE.height,
    paddingHorizontal: SPACING.s8,
    borderRadius: SPACING.s2,
  },
  signal: { alignSelf: 'flex-start' },
});
