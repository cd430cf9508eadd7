import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';

import type { PbType, UnitOfMeasurementV2 } from '@/api/enums';
import { ActivitySummaryCard, type CardActivity, getCreatedOnWithOffset } from '@/running/activity/ActivitySummaryCard';
import { SPACING } from '@/ui/theme';

import { trainDayDetailScreenTestIDs } from '../testIDs';

interface LinkedActivity extends CardActivity {
  createdOn?: number | null;
  tzOffset?: number | null;
  pbs?: readonly PbType[] | null;
}

type Links = Pick<ComponentProps<typeof ActivitySummaryCard>, 'linkedPlan' | 'linkedRace'>;

interface WorkoutLinkedActivitiesProps extends Links {
  linkedActivities: readonly LinkedActivity[];
  uom: UnitOfMeasurementV2;
  onPressActivity: (activityId: string) => void;
  workoutColor: string;
}

/** What the runner has done for a workout. An activity that the server is still working on has no card yet. */
export function WorkoutLinkedActivities({
  linkedActivities,
  uom,
  onPressActivity,
  workoutColor,
  linkedPlan,
  linkedRace,
}: WorkoutLinkedActivitiesProps) {
  return linkedActivities
    .filter(({ summary }) => summary)
    .map((activity) => (
      <View key={activity.id} testID={trainDayDetailScreenTestIDs.linkedActivityCards} style={styles.card}>
        <ActivitySummaryCard
          activity={activity}
          unit={uom}
          onPress={(activityId) => onPressActivity(activityId)}
          createdOnWithOffset={getCreatedOnWithOffset(activity)}
          pbs={activity.pbs}
          linkedPlan={linkedPlan}
          linkedRace={linkedRace}
          colorOverride={workoutColor}
        />
      </View>
    ));
}

const styles = StyleSheet.create({ card: { marginHorizontal: SPACING.s8 } });
