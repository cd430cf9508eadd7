import { View } from 'react-native';

import { ActivityType } from '@/api/enums';
import { getActivityTypeColor } from '@/running/activity/kinds';
import { WorkoutFocusTag } from '@/running/workout/header/WorkoutFocusTag';
import { strings } from '@/text';
import { AppText } from '@/ui/AppText';
import { AppTouchable } from '@/ui/AppTouchable';
import { Skeleton } from '@/ui/Skeleton';
import { SkiaShadow } from '@/ui/SkiaShadow';
import { hexWithOpacity, makeStyles, SPACING, useThemeColors } from '@/ui/theme';
import { WorkoutTypeIcon } from '@/ui/WorkoutTypeIcon';

import { instantWorkoutsTestIDs } from '../testIDs';
import type { Recommendation } from './recommendation';

interface RecommendationCardProps {
  recommendation: Recommendation;
  onPress: (recommendation: Recommendation) => void;
}

export function RecommendationCard({ recommendation, onPress }: RecommendationCardProps) {
  const { runType, runTitle, distanceFormatted, durationFormatted, focusType } = recommendation;
  const styles = useStyles();
  const { codBlack, shuttleGrey } = useThemeColors();
  const color = getActivityTypeColor({ activityType: ActivityType.Run, runType });
  const dot = (
    <AppText aria-hidden type="bodySm">
      ·
    </AppText>
  );
  return (
    <SkiaShadow type="card" canvasRadius={RADIUS}>
      <AppTouchable
        testID={instantWorkoutsTestIDs.list.card}
        onPress={() => onPress(recommendation)}
        style={styles.card}
      >
        <View style={[styles.strip, { backgroundColor: color }]} />
        <View style={styles.body}>
          <AppText type="titleSm">{runTitle}</AppText>
          <View style={styles.details}>
            <View style={[styles.pill, { backgroundColor: hexWithOpacity(color, 0.3) }]}>
              <WorkoutTypeIcon activityType={ActivityType.Run} runType={runType} width={14} fill={codBlack} />
              <AppText type="bodySmBold">{strings.activityTitle(ActivityType.Run, runType)}</AppText>
            </View>
            {dot}
            <AppText type="bodySmBold">{distanceFormatted}</AppText>
            {!!durationFormatted && (
              <>
                {dot}
                <AppText type="bodySm" color={shuttleGrey.text}>
                  {durationFormatted}
                </AppText>
              </>
            )}
          </View>
        </View>
        {focusType && <WorkoutFocusTag focus={focusType} style={styles.tag} />}
      </AppTouchable>
    </SkiaShadow>
  );
}

export function RecommendationCardSkeleton() {
  const styles = useStyles();
  return (
    <SkiaShadow type="card" canvasRadius={RADIUS}>
      <View style={styles.card}>
        <Skeleton width={STRIP} height="auto" borderRadius={0} />
        <View style={styles.body}>
          <Skeleton width="50%" height={SPACING.s22} />
          <Skeleton width="75%" height={SPACING.s20} />
        </View>
        <Skeleton width="30%" height={SPACING.s24} style={styles.tag} />
      </View>
    </SkiaShadow>
  );
}

const RADIUS = SPACING.s12;
const STRIP = SPACING.s12;

const useStyles = makeStyles((colors) => ({
  card: { flexDirection: 'row', borderRadius: RADIUS, overflow: 'hidden', backgroundColor: colors.white },
  strip: { width: STRIP },
  // A long title passes under the tag.
  body: { flex: 1, gap: SPACING.s8, padding: SPACING.s16, paddingTop: SPACING.s24 },
  details: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: SPACING.s4 },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACING.s2,
    paddingHorizontal: SPACING.s4,
    borderRadius: SPACING.s2,
  },
  tag: { position: 'absolute', top: 0, right: 0, minWidth: '30%', borderRadius: 0, borderBottomLeftRadius: RADIUS },
}));
