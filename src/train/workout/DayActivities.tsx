import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';

import { ActivitySummaryCardSkeleton } from '@/running/activity/ActivitySummaryCard';
import { PendingActivityCard } from '@/running/activity/PendingActivityCard';
import { WorkoutLinkedActivities } from '@/running/workout/options/WorkoutLinkedActivities';
import { trainDayDetailScreenTestIDs } from '@/running/workout/testIDs';
import { navigateTo } from '@/services/navigation';
import { ROUTE_ACTIVITY_STACK, ROUTE_ACTIVITY_SUMMARY } from '@/services/routes';
import { SPACING } from '@/ui/theme';

import type { DescribedDay } from './describeDay';
import type { UploadState } from './usePlannedDay';

interface DayActivitiesProps {
  workout: DescribedDay;
  upload?: UploadState;
  isLinking: boolean;
}

/** The activities of a workout, and those on their way to it. */
export function DayActivities({ workout: { day, order, units, color }, upload, isLinking }: DayActivitiesProps) {
  const navigation = useNavigation();
  const linkedPlan = order?.planV2 ?? undefined;
  const linkedRace = order?.race ?? undefined;

  const open = (activityId: string) =>
    navigateTo(navigation, ROUTE_ACTIVITY_STACK, {
      screen: ROUTE_ACTIVITY_SUMMARY,
      params: { activityId, linkedPlan, linkedRace },
    });

  return (
    <>
      <WorkoutLinkedActivities
        linkedActivities={day.linkedActivitiesV2 ?? []}
        uom={units}
        onPressActivity={open}
        workoutColor={color}
        linkedPlan={linkedPlan}
        linkedRace={linkedRace}
      />
      {upload && (
        <View testID={trainDayDetailScreenTestIDs.pendingActivityCard} style={styles.inset}>
          <PendingActivityCard failed={upload === 'failed'} />
        </View>
      )}
      {isLinking && <ActivitySummaryCardSkeleton flex={0} style={styles.inset} />}
    </>
  );
}

const styles = StyleSheet.create({ inset: { marginHorizontal: SPACING.s16 } });
