import { type StyleProp, View, type ViewStyle } from 'react-native';

import type { PbType, UnitOfMeasurementV2 } from '@/api/enums';
import { PlanIcon } from '@/running/plan/look/PlanIcon';
import { TrackingEventType } from '@/services/analytics';
import { AppTouchable } from '@/ui/AppTouchable';
import { SkiaShadow } from '@/ui/SkiaShadow';
import { makeStyles, SPACING } from '@/ui/theme';

import { getActivityColor, getActivityRunType, type TypedActivity } from '../kinds';
import type { SourcedActivity } from '../recordTypeIcons';
import { ActivitySummaryCardContent, type CardSummary } from './ActivitySummaryCardContent';

export { ActivitySummaryCardContent, activitySummaryCardTestIDs, hasBestsRow } from './ActivitySummaryCardContent';
export { ActivitySummaryCardSkeleton } from './ActivitySummaryCardSkeleton';

type Maybe<T> = T | null | undefined;

export interface CardActivity extends TypedActivity, SourcedActivity {
  id: string;
  name?: Maybe<string>;
  summary?: Maybe<CardSummary>;
  routeSVG?: Maybe<string>;
}

type LinkedPlan = Partial<Record<'iconText' | 'color', Maybe<string>>>;
type LinkedRace = Partial<Record<'image' | 'imageUrl', Maybe<string>>>;

interface ActivitySummaryCardProps<Plan, Race> {
  activity: CardActivity;
  unit: UnitOfMeasurementV2;
  onPress(activityId: string, linkedPlan?: Plan, linkedRace?: Race): void;
  /** See `getCreatedOnWithOffset`. */
  createdOnWithOffset?: number;
  pbs?: Maybe<readonly PbType[]>;
  linkedPlan?: Maybe<Plan>;
  linkedRace?: Maybe<Race>;
  showPlanIcon?: boolean;
  colorOverride?: string;
  /** It belongs to a one-off workout. */
  isInstant?: boolean;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** The start, shifted so that its UTC fields read as the clocks did where the activity took place. */
export const getCreatedOnWithOffset = ({
  createdOn,
  tzOffset,
}: Partial<Record<'createdOn' | 'tzOffset', Maybe<number>>>) => (createdOn ? createdOn + (tzOffset ?? 0) : undefined);

/** Stands for one activity wherever activities are listed. */
export function ActivitySummaryCard<Plan extends LinkedPlan, Race extends LinkedRace>({
  activity,
  unit,
  onPress,
  createdOnWithOffset,
  pbs,
  linkedPlan,
  linkedRace,
  showPlanIcon = true,
  colorOverride,
  isInstant,
  style,
  testID,
}: ActivitySummaryCardProps<Plan, Race>) {
  const styles = useStyles();
  const { id, type, name } = activity;

  const workoutColor = colorOverride ?? getActivityColor(activity);
  const planIcon = (linkedPlan || isInstant) && showPlanIcon && (
    <PlanIcon
      size="xxsmall"
      iconText={linkedPlan?.iconText}
      color={linkedPlan?.color}
      raceImage={linkedRace?.image}
      raceImageUrl={linkedRace?.imageUrl}
      isInstant={isInstant}
    />
  );

  return (
    <View style={style} testID={testID}>
      <SkiaShadow type="card" canvasRadius={SPACING.s16}>
        <AppTouchable
          style={styles.touchable}
          onPress={() => onPress(id, linkedPlan ?? undefined, linkedRace ?? undefined)}
          trackingEvent={{
            name: 'Activity Summary Card Pressed',
            type: TrackingEventType.EVENT,
            properties: { activityId: id, activityType: type, runType: getActivityRunType(activity) },
          }}
        >
          <ActivitySummaryCardContent
            activityType={type}
            recordType={activity.recordType}
            name={name}
            summary={activity.summary}
            unit={unit}
            routeSVG={activity.routeSVG}
            createdOnWithOffset={createdOnWithOffset}
            pbs={pbs}
            workoutColor={workoutColor}
            linkedPlanIcon={planIcon}
            duplicateActivitiesInfo={activity.duplicateActivitiesInfo}
            style={styles.panel}
          />
          <View style={[styles.strip, { backgroundColor: workoutColor }]} />
        </AppTouchable>
      </SkiaShadow>
    </View>
  );
}

const useStyles = makeStyles((colors) => ({
  touchable: { borderRadius: SPACING.s16 },
  panel: {
    padding: SPACING.s12,
    paddingLeft: SPACING.s28,
    borderRadius: SPACING.s16,
    borderWidth: 1.5,
    borderColor: colors.porcelain.border,
    backgroundColor: colors.white,
  },
  strip: { position: 'absolute', top: 0, bottom: 0, left: 0, width: SPACING.s16 },
}));
