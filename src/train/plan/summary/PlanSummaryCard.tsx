import type { ReactNode } from 'react';
import { View } from 'react-native';

import type { UnitOfMeasurementV2 } from '@/api/enums';
import { PlanIcon } from '@/running/plan/look/PlanIcon';
import { strings } from '@/text';
import { formatAppDateTimeStringUTC, isValidDate, LocalisedDateStyle } from '@/text/dates';
import { AppText, FONT_WEIGHTS } from '@/ui/AppText';
import { AppTouchable } from '@/ui/AppTouchable';
import { SkiaShadow } from '@/ui/SkiaShadow';
import { HIT_SLOP, makeStyles, SPACING, useThemeColors } from '@/ui/theme';

import type { DistanceWeek } from '../progress/distances';
import { WeeksCompletedProgressBars } from '../progress/WeeksCompletedProgressBars';

interface PlanSummaryCardProps {
  planName?: string | null;
  /** Plans without a race have none; an invalid date counts as none. */
  raceDate?: Date;
  planLengthWeeks: number;
  weeksDone: number;
  planIconText?: string | null;
  planColor?: string | null;
  weeks?: readonly DistanceWeek[] | null;
  uom?: UnitOfMeasurementV2 | null;
  race?: { name?: string | null; image?: string | null; imageUrl?: string | null } | null;
  onPressRaceOverview?: () => void;
  children?: ReactNode;
}

/** The plan at a glance. What it is given as children closes the card. */
export function PlanSummaryCard({
  planName,
  raceDate,
  planLengthWeeks,
  weeksDone,
  planIconText,
  planColor,
  weeks,
  uom,
  race,
  onPressRaceOverview,
  children,
}: PlanSummaryCardProps) {
  const colors = useThemeColors();
  const styles = useStyles();
  const { yourRaceDate, yourRace } = strings.trainPlanOverviewScreen;
  return (
    <SkiaShadow type="card" canvasRadius={RADIUS}>
      <View style={styles.card}>
        <View style={styles.top}>
          <View style={styles.texts}>
            <AppText type="titleMd" role="heading" numberOfLines={2}>
              {planName}
            </AppText>
            {isValidDate(raceDate) && (
              <AppText type="bodyXs" color={colors.shuttleGrey.text}>
                {yourRaceDate}: {formatAppDateTimeStringUTC(raceDate, LocalisedDateStyle.DAY_MONTH_YEAR)}
              </AppText>
            )}
            {race && (
              <AppTouchable hitSlop={HIT_SLOP.s16} onPress={onPressRaceOverview} style={styles.race}>
                <AppText type="bodyXs" color={colors.shuttleGrey.text} numberOfLines={2}>
                  {yourRace}:{' '}
                  <AppText type="bodyXs" color={colors.burntSienna} style={styles.raceName}>
                    {race.name}
                  </AppText>
                </AppText>
              </AppTouchable>
            )}
          </View>
          <PlanIcon
            size="small"
            iconText={planIconText}
            color={planColor}
            raceImage={race?.image}
            raceImageUrl={race?.imageUrl}
          />
        </View>
        <WeeksCompletedProgressBars weeksTotal={planLengthWeeks} weeksCompleted={weeksDone} weeks={weeks} uom={uom} />
        {children}
      </View>
    </SkiaShadow>
  );
}

const RADIUS = SPACING.s16;

const useStyles = makeStyles((colors) => ({
  card: { padding: SPACING.s16, gap: SPACING.s16, borderRadius: RADIUS, backgroundColor: colors.white },
  top: { flexDirection: 'row', alignItems: 'center', gap: SPACING.s16 },
  texts: { flex: 1, gap: SPACING.s4 },
  race: { alignSelf: 'flex-start', maxWidth: '100%' },
  raceName: { fontWeight: FONT_WEIGHTS.bold },
}));
