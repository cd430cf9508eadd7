import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

import { type ActivityType, PbType, RecordType, type UnitOfMeasurementV2 } from '@/api/enums';
import { PB_ICON_MAP } from '@/running/personalBests/badges';
import { nameOfActivity } from '@/running/recording/names';
import { utcDayOf } from '@/services/calendarDay';
import { FeatureFlag, useFeatureFlags } from '@/services/flags';
import { useToday } from '@/services/hooks/useToday';
import { strings } from '@/text';
import { formatAppDateTimeStringUTC, LocalisedDateStyle } from '@/text/dates';
import { convertKnownMeters, convertKnownMs, convertSpeedToPace, RECORD_UNIT_MAP_SHORT } from '@/text/units';
import { AppText } from '@/ui/AppText';
import { COLORS_V2, makeStyles, SPACING, useThemeColors } from '@/ui/theme';

import { isRunActivityType } from '../kinds';
import { ActivityRecordTypeIcons, type SourcedActivity } from '../recordTypeIcons';
import { ActivitySVG } from './ActivitySVG';

type Maybe<T> = T | null | undefined;

export const activitySummaryCardTestIDs = { activityName: 'activity-name' };

export type CardSummary = Partial<Record<'distance' | 'movingTime' | 'totalTime' | 'averageSpeed', Maybe<number>>>;

interface ActivitySummaryCardContentProps extends SourcedActivity {
  activityType?: Maybe<ActivityType>;
  name?: Maybe<string>;
  summary?: Maybe<CardSummary>;
  unit: UnitOfMeasurementV2;
  routeSVG?: Maybe<string>;
  createdOnWithOffset?: number;
  pbs?: Maybe<readonly PbType[]>;
  workoutColor?: string;
  /** Drawn at the end of the figures. */
  linkedPlanIcon?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** Nearly every run holds a best kilometre of some kind: alone it earns no row. */
export const hasBestsRow = (pbs: Maybe<readonly PbType[]>) => !!pbs?.some((type) => type !== PbType.Km);

/** An activity's card without its frame: route, date, name, sources, figures and personal bests. */
export function ActivitySummaryCardContent({
  activityType,
  recordType,
  name,
  summary,
  unit,
  routeSVG,
  createdOnWithOffset,
  pbs,
  workoutColor,
  linkedPlanIcon,
  duplicateActivitiesInfo,
  style,
}: ActivitySummaryCardContentProps) {
  const styles = useStyles();
  const colors = useThemeColors();
  const today = useToday();
  const mergesDuplicates = useFeatureFlags().evaluate({ flag: FeatureFlag.MERGE_DUPLICATE_ACTIVITIES });
  // No empty list: each activity has its own, and a recycled card would draw the same icons again.
  const otherSources = mergesDuplicates && duplicateActivitiesInfo?.length ? duplicateActivitiesInfo : null;

  return (
    <View style={[styles.content, style]}>
      <View style={styles.top}>
        <ActivitySVG
          routeSVG={routeSVG}
          activityType={activityType}
          color={workoutColor ?? COLORS_V2.primary.neptune}
        />
        <View style={styles.heading}>
          {createdOnWithOffset !== undefined && (
            <AppText type="labelLg" color={colors.shuttleGrey.text} numberOfLines={1}>
              {utcDayOf(createdOnWithOffset) === today
                ? strings.activitySummaryCard.today
                : formatAppDateTimeStringUTC(createdOnWithOffset, LocalisedDateStyle.DAY_MONTH_YEAR)}
            </AppText>
          )}
          <AppText type="titleSm" testID={activitySummaryCardTestIDs.activityName}>
            {nameOfActivity({ name, type: activityType, createdOn: createdOnWithOffset })}
          </AppText>
        </View>
        {activityType && (
          <ActivityRecordTypeIcons
            activity={{
              recordType: recordType ?? RecordType.Phone,
              duplicateActivitiesInfo: otherSources,
            }}
            iconSize={SPACING.s24}
            iconFill={colors.codBlack}
            iconContainerStyle={styles.source}
          />
        )}
      </View>
      <View style={styles.figures}>
        {getFigures(activityType, summary, unit).map(([label, value], place) => (
          <MetricInfo key={place} label={label} value={value} />
        ))}
        <View style={styles.plan}>{linkedPlanIcon}</View>
      </View>
      {pbs && hasBestsRow(pbs) && <PBIcons pbs={pbs} />}
    </View>
  );
}

function MetricInfo({ label, value }: { label?: string; value?: string }) {
  const styles = useStyles();
  const { shuttleGrey } = useThemeColors();
  return (
    <View style={styles.figure}>
      <AppText
        type="labelSm"
        color={shuttleGrey.text}
        numberOfLines={1}
        maxFontSizeMultiplier={1.2}
        style={styles.label}
      >
        {label}
      </AppText>
      <AppText type="titleSm" numberOfLines={1} maxFontSizeMultiplier={1.2}>
        {value}
      </AppText>
    </View>
  );
}

function PBIcons({ pbs }: { pbs: readonly PbType[] }) {
  return (
    <View style={useStyles().bests}>
      {pbs.map((type, place) => (
        <View key={place}>{PB_ICON_MAP(type, 'xsmall')}</View>
      ))}
    </View>
  );
}

function getFigures(type: Maybe<ActivityType>, summary: Maybe<CardSummary>, unit: UnitOfMeasurementV2) {
  const { distance, time, duration, averagePaceShort } = strings.recordActivity;
  if (!isRunActivityType(type)) return [[duration, convertKnownMs(summary?.totalTime)]];

  const unitShort = RECORD_UNIT_MAP_SHORT[unit];
  const pace = convertSpeedToPace({ speed: summary?.averageSpeed ?? 0, toUnit: unit });
  return [
    [distance, `${convertKnownMeters(summary?.distance, unit)} ${unitShort}`],
    [time, convertKnownMs(summary?.movingTime)],
    [averagePaceShort.toUpperCase(), `${pace} /${unitShort}`],
  ];
}

const useStyles = makeStyles((colors) => ({
  content: { gap: SPACING.s12 },
  top: { flexDirection: 'row', alignItems: 'center' },
  heading: { flex: 1, marginLeft: SPACING.s12 },
  source: { alignSelf: 'flex-start', marginLeft: SPACING.s4 },
  figures: { flexDirection: 'row', alignItems: 'center', gap: SPACING.s4 },
  figure: { flexGrow: 1, flexShrink: 1 },
  // As wide as any usual figure, so that the columns of a list's cards line up.
  label: { minWidth: 72 },
  plan: { minWidth: SPACING.s32 },
  bests: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: SPACING.s8,
    paddingTop: SPACING.s12,
    borderTopWidth: 1,
    borderColor: colors.porcelain.border,
  },
}));
