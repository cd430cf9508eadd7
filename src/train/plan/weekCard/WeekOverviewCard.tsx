import { View } from 'react-native';

import { LockedTypeV3, type UnitOfMeasurementV2 } from '@/api/enums';
import type { PlanData, PlanWeek } from '@/running/plan/data/usePlan';
import { isWeekCompletionDisabled } from '@/running/workout/day';
import type { navigateTo } from '@/services/navigation';
import { findWeekStartDateFromDays } from '@/text/calendar';
import { AppCheckbox } from '@/ui/AppCheckbox';
import { AppLottie, AppLottieView, getLottie } from '@/ui/AppLottieView';
import { AppText } from '@/ui/AppText';
import { AppTouchable } from '@/ui/AppTouchable';
import { SkiaShadow } from '@/ui/SkiaShadow';
import { makeStyles, SPACING, useTheme, useThemeColors } from '@/ui/theme';

import { NumOfWorkoutsCompletedProgressBar } from '../progress/NumOfWorkoutsCompletedProgressBar';
import { dayRows } from './dayRows';
import { useWeekToggle } from './useWeekToggle';
import { WorkoutRow } from './WorkoutRow';

export interface WeekOverviewCardProps {
  week: PlanWeek;
  onPressWeek: () => void;
  planId?: string | null;
  /** It is the plan's current week. */
  isActive: boolean;
  /** Sets the plan's current week, counted from 0. Runs ahead of the server; without an index it follows the server again. */
  setActiveWeekIndex: (index: number | undefined) => void;
  onWeekLocked: () => void;
  navigation: Parameters<typeof navigateTo>[0];
  userLimits?: NonNullable<PlanData['userProfile']>['limits'];
  unitOfMeasurement?: UnitOfMeasurementV2 | null;
  planLengthWeeks: number;
}

export const weekOverviewCardTestIDs = { card: 'week-overview-card' };

/** One week of the plan, to look at, open and tick off. */
export function WeekOverviewCard(props: WeekOverviewCardProps) {
  const { week, onPressWeek, planId, isActive, userLimits, unitOfMeasurement } = props;
  const { toggleWeek, isTicked, isReopening } = useWeekToggle(props);
  const colors = useThemeColors();
  const styles = useStyles();
  const { id: weekId, weekIndex, title, lockedV3, days } = week;
  const isSkipped = !!week.skipped;
  const isChecked = !!week.completed || isSkipped;
  const isCurrent = isActive && lockedV3?.lockedType !== LockedTypeV3.TimeLimitReached;
  const dates = findWeekStartDateFromDays(days)?.formattedDate;
  // The whole card answers to a touch; keyboards and screen readers use its title.
  const open = {
    onPress: onPressWeek,
    trackingEvent: { name: 'Week Overview Card Pressed', properties: { weekId, weekIndex } },
  };

  return (
    <SkiaShadow type="card" canvasRadius={RADIUS}>
      <AppTouchable
        testID={weekOverviewCardTestIDs.card}
        accessible={false}
        {...open}
        style={[styles.card, isCurrent && styles.current, isChecked && (isSkipped ? styles.skipped : styles.done)]}
      >
        <View style={styles.header}>
          <AppTouchable {...open} style={styles.titles}>
            {dates && (
              <AppText type="labelBoldSm" color={colors.newGrey} style={styles.dates}>
                {dates}
              </AppText>
            )}
            <AppText type="titleSm" role="heading" color={isSkipped ? colors.newGrey : undefined}>
              {title}
            </AppText>
          </AppTouchable>
          {!isWeekCompletionDisabled({ locked: lockedV3, userLimits }) && (
            <WeekTick week={week} isChecked={isTicked} onPress={toggleWeek} />
          )}
        </View>
        <NumOfWorkoutsCompletedProgressBar
          totalDistance={week.totalDistance}
          days={days}
          uom={unitOfMeasurement}
          weekSkipped={isSkipped}
        />
        {!isChecked && (
          <View style={styles.rows}>
            {dayRows(days, planId).map((row) => (
              <WorkoutRow key={row.day} row={row} isReopening={isReopening} />
            ))}
          </View>
        )}
      </AppTouchable>
    </SkiaShadow>
  );
}

interface WeekTickProps {
  week: PlanWeek;
  isChecked: boolean;
  onPress: () => void;
}

const OPENS_LATER: unknown[] = [LockedTypeV3.TimeLimitReached, LockedTypeV3.FutureWeekLocked];

function WeekTick({ week: { title, skipped, lockedV3 }, isChecked, onPress }: WeekTickProps) {
  const theme = useTheme();
  const colors = useThemeColors();
  if (OPENS_LATER.includes(lockedV3?.lockedType)) {
    return <AppLottieView source={getLottie(theme, AppLottie.WEEK_SYNC)} rests style={WAITING} />;
  }
  return (
    <AppCheckbox
      aria-label={title ?? undefined}
      size="small"
      boxColor={colors.green}
      locked={lockedV3}
      isSkipped={!!skipped}
      isChecked={isChecked}
      onPress={onPress}
      trackingEvent={{ name: 'Week Workout Checkbox' }}
    />
  );
}

const RADIUS = SPACING.s16;
const WAITING = { width: SPACING.s32, height: SPACING.s32 };

const useStyles = makeStyles((colors) => ({
  card: {
    padding: SPACING.s16,
    gap: SPACING.s12,
    borderRadius: RADIUS,
    borderWidth: 1,
    borderColor: colors.porcelain.border,
    backgroundColor: colors.white,
  },
  current: { borderWidth: 2, borderColor: colors.burntSienna },
  done: { borderWidth: 1.5, borderColor: colors.green },
  skipped: { borderWidth: 1.5, borderColor: colors.porcelain.border },
  header: { flexDirection: 'row', alignItems: 'center', gap: SPACING.s8 },
  // Room for the outline that shows the keyboard's focus.
  titles: { flex: 1, margin: -SPACING.s4, padding: SPACING.s4 },
  dates: { textTransform: 'uppercase' },
  rows: { gap: SPACING.s4 },
}));
