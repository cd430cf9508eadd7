import { View } from 'react-native';

import { ActivitySummaryCardSkeleton } from '@/running/activity/ActivitySummaryCard';
import { PendingActivityCard } from '@/running/activity/PendingActivityCard';
import { strings } from '@/text';
import { AppText } from '@/ui/AppText';
import { hexWithOpacity, makeStyles, SPACING, useThemeColors } from '@/ui/theme';

interface ActivitiesListEmptyComponentProps {
  loading: boolean;
  failed: boolean;
  showPendingActivity: boolean;
}

export function ActivitiesListEmptyComponent({
  loading,
  failed,
  showPendingActivity,
}: ActivitiesListEmptyComponentProps) {
  const styles = useStyles();
  const { shuttleGrey } = useThemeColors();
  const { noActivitiesMessage, noConnectionMessage } = strings.activitiesHomeScreen;
  if (loading) return <ActivitiesListSkeleton />;
  if (showPendingActivity) {
    return (
      <View style={styles.pending}>
        <PendingActivityCard />
      </View>
    );
  }
  return (
    <AppText color={shuttleGrey.text} textAlign="center" style={styles.message}>
      {failed ? noConnectionMessage : noActivitiesMessage}
    </AppText>
  );
}

export function ActivitiesListSkeleton() {
  const styles = useStyles();
  return (
    <View testID="activities-list-skeleton" style={styles.skeleton}>
      <View style={styles.month} />
      {[0, 1, 2, 3, 4].map((card) => (
        <ActivitySummaryCardSkeleton key={card} flex={0} style={styles.card} />
      ))}
    </View>
  );
}

export function ActivitiesHomeScreenSkeleton() {
  return (
    <View style={useStyles().screen}>
      <ActivitiesListSkeleton />
    </View>
  );
}

const useStyles = makeStyles((colors) => ({
  pending: { marginTop: SPACING.s16, paddingHorizontal: SPACING.s8 },
  message: { margin: SPACING.s32 },
  screen: { flex: 1, overflow: 'hidden' },
  skeleton: { paddingHorizontal: SPACING.s16, paddingVertical: SPACING.s4 },
  month: {
    height: SPACING.s40,
    marginTop: SPACING.s2,
    marginBottom: SPACING.s8,
    borderRadius: SPACING.s8,
    backgroundColor: hexWithOpacity(colors.shuttleGrey.text, 0.2),
  },
  card: { marginTop: SPACING.s8, marginBottom: SPACING.s8 },
}));
