import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { type Activity, ActivityType, type Maybe, RecordType } from '@/api';
import { PlanIcon } from '@/running/plan/look/PlanIcon';
import { getTZOffset } from '@/running/recording/phone';
import { FeatureFlag, useFeatureFlags } from '@/services/flags';
import type { ActivitySummaryRouteParams } from '@/services/routes';
import { strings } from '@/text';
import { formatAppDateTimeStringUTC, LocalisedDateStyle } from '@/text/dates';
import { msDurationToTimeShort } from '@/text/durations';
import { AppText } from '@/ui/AppText';
import { AppTouchable } from '@/ui/AppTouchable';
import { Icon, type IconName } from '@/ui/Icon';
import { SPACING, useThemeColors } from '@/ui/theme';

import { ActivityRecordTypeIcons, RecordTypeIcon } from './recordTypeIcons';
import { getRecordTypeTitle } from './recordTypeTitle';

type Sources = Pick<Activity, 'type' | 'recordType' | 'duplicateActivitiesInfo'>;
type PlanWeek = Maybe<{ weekTitle?: Maybe<string> }>;

/** The server's activity, or one that the phone has just recorded. */
interface DescribedActivity extends Sources, Pick<Activity, 'id' | 'address' | 'tzOffset'> {
  summary?: Maybe<Partial<Record<'startTimestamp' | 'endTimestamp' | 'totalTime', Maybe<number>>>>;
  plannedWorkoutMetadataV2?: PlanWeek;
  plannedWorkoutMetadata?: PlanWeek;
}

interface ActivityMetadataProps extends Omit<ActivitySummaryRouteParams, 'activityId'> {
  activity?: Maybe<DescribedActivity>;
  /** Without it the plan's week isn't named. */
  customPlanName?: Maybe<string>;
  externalStravaActivityId?: Maybe<string>;
  onOpenStravaLink?: (stravaActivityId: string) => void;
  showDuration?: boolean;
}

/** When and where an activity took place, the plan it belongs to, and where its data came from. */
export function ActivityMetadata({
  activity,
  customPlanName,
  externalStravaActivityId,
  onOpenStravaLink,
  linkedPlan,
  linkedRace,
  showDuration,
}: ActivityMetadataProps) {
  if (!activity) return null;

  const { id, address, summary, recordType } = activity;
  const weekTitle = activity.plannedWorkoutMetadataV2?.weekTitle ?? activity.plannedWorkoutMetadata?.weekTitle;

  return (
    <View style={styles.block}>
      <View style={styles.facts}>
        <Fact icon="calendar" text={whenOf(activity)} />
        <Fact icon="pin" text={address} />
        <Fact icon="plan" text={weekTitle && customPlanName && `${weekTitle} - ${customPlanName}`} />
        {showDuration && !!summary?.totalTime && (
          <Fact icon="stopwatch" text={msDurationToTimeShort(summary.totalTime, true)} />
        )}
        <ActivitySources activity={activity} />
        {recordType === RecordType.Strava && (
          <AppTouchable
            role="link"
            onPress={() => onOpenStravaLink?.(externalStravaActivityId ?? id.replace('strava-', ''))}
            style={[styles.row, styles.apart]}
          >
            <SourceIcon type={recordType} />
            <AppText type="bodySmBold" underline>
              {strings.activitySummary.viewOnStrava}
            </AppText>
          </AppTouchable>
        )}
      </View>
      {linkedPlan && (
        <PlanIcon
          size="small"
          iconText={linkedPlan.iconText}
          color={linkedPlan.color}
          raceImage={linkedRace?.image}
          raceImageUrl={linkedRace?.imageUrl}
        />
      )}
    </View>
  );
}

/** By the clock of the place where it was run, wherever the phone is now. */
function whenOf({ summary, tzOffset }: DescribedActivity): string | undefined {
  const { startTimestamp: start, endTimestamp: end } = summary ?? {};
  if (!start) return undefined;
  const offset = tzOffset ?? 0;
  // It is the start's. Whether the clocks were changed on the way, only the phone's own time zone can tell.
  const isHere = offset === getTZOffset(new Date(start));
  const localEnd = end ? end + (isHere ? getTZOffset(new Date(end)) : offset) : undefined;
  return formatAppDateTimeStringUTC(start + offset, LocalisedDateStyle.DAY_MONTH_YEAR, true, localEnd);
}

export function ActivitySources({ activity }: { activity: Sources }) {
  const { evaluate } = useFeatureFlags();
  const { type, recordType } = activity;

  if (evaluate({ flag: FeatureFlag.MERGE_DUPLICATE_ACTIVITIES })) {
    return (
      <Fact icon="cloudSync" text={strings.activitySummary.sources}>
        <ActivityRecordTypeIcons activity={activity} iconSize={SPACING.s20} iconContainerStyle={styles.oneOfSeveral} />
      </Fact>
    );
  }

  const title = getRecordTypeTitle(recordType);
  const isIndoor = type === ActivityType.IndoorRun;
  // What was entered by hand came from nowhere.
  if (!title && !isIndoor) return null;
  // Strava's icon stands before its link, in the next row. A source that this version doesn't know has none.
  const shownSource = title && recordType !== RecordType.Strava ? recordType : null;
  return (
    <View style={[styles.row, styles.apart]}>
      {shownSource && <SourceIcon type={shownSource} />}
      <AppText type="bodySmBold" style={styles.text}>
        {strings.activitySummary.syncedFrom(title, isIndoor)}
      </AppText>
    </View>
  );
}

function Fact({ icon, text, children }: { icon: IconName; text?: Maybe<string>; children?: ReactNode }) {
  const { burntSienna } = useThemeColors();
  if (!text) return null;
  return (
    <View accessible style={styles.row}>
      <Icon name={icon} color={burntSienna} />
      <AppText type="bodySmBold" style={styles.text}>
        {text}
      </AppText>
      {children}
    </View>
  );
}

/** As wide as the other rows' icons, so that all texts begin alike. */
function SourceIcon({ type }: { type: RecordType }) {
  const { burntSienna } = useThemeColors();
  return (
    <View style={styles.source}>
      <RecordTypeIcon type={type} size={SPACING.s20} fill={burntSienna} />
    </View>
  );
}

const styles = StyleSheet.create({
  block: { flexDirection: 'row', alignItems: 'flex-start', gap: SPACING.s8 },
  facts: { flex: 1, gap: SPACING.s8 },
  row: { flexDirection: 'row', alignItems: 'center', gap: SPACING.s8 },
  apart: { marginTop: SPACING.s4 },
  text: { flexShrink: 1 },
  source: { width: SPACING.s24, alignItems: 'center' },
  oneOfSeveral: { marginRight: SPACING.s4 },
});
