/*
 * Lists the workouts of the selected day as cards, planned ones first, with the weather beside the
 * title and the rest picture below if the day is a rest day. Planned cards depend on the lock
 * state of their week, which useLockedWeek turns into a guarded opening and a modal. One-off cards
 * belong to no week and open their detail screen directly.
 */
import { StyleSheet, View } from 'react-native';

import type { InstantWorkoutSummaryFragment } from '@/api';
import type { PlanData, PlanWeek } from '@/running/plan/data/usePlan';
import { isWeekCompletionDisabled } from '@/running/workout/day';
import type { PlannedWorkout } from '@/running/workout/overviewCard/types';
import { WorkoutOverviewCard } from '@/running/workout/overviewCard/WorkoutOverviewCard';
import { navigateTo } from '@/services/navigation';
import { ROUTE_INSTANT_WORKOUT_DETAIL, ROUTE_TRAIN_DAY_DETAIL, ROUTE_WORKOUT_STACK } from '@/services/routes';
import { strings } from '@/text';
import { AppText } from '@/ui/AppText';
import { SPACING } from '@/ui/theme';

import { LockedModal } from '../plan/lockedWeek/LockedModal';
import { useLockedWeek } from '../plan/lockedWeek/useLockedWeek';
import { TodayRestDay } from './freeDays';
import { WeatherIcon } from './insights/weatherLooks';
import { SectionWithTitleLayout, TodayDivider } from './sections';
import type { Weather } from './useWeather';

interface TodayPlanSectionProps {
  navigation: Parameters<typeof navigateTo>[0];
  user?: PlanData['userProfile'];
  planId?: string | null;
  /** Counted from 0. */
  activeWeekIndex: number;
  /**
   * Without a week no planned card is drawn, even if selectedDays has entries, because the cards
   * need its lock state.
   */
  selectedWeek?: PlanWeek;
  selectedDays: readonly PlannedWorkout[];
  instantWorkouts: readonly InstantWorkoutSummaryFragment[];
  isRestDay: boolean;
  weather: Weather | null;
}

/** The selected day's planned workouts and then its one-off ones, or its rest. */
export function TodayPlanSection({
  navigation,
  user,
  planId,
  activeWeekIndex,
  selectedWeek,
  selectedDays,
  instantWorkouts,
  isRestDay,
  weather,
}: TodayPlanSectionProps) {
  // These three share one state: the two functions take the week that is concerned, and
  // lockedModal holds the props for the LockedModal at the end of the section.
  const { onWeekLocked, whenViewable, lockedModal } = useLockedWeek();
  const { workoutsTitle, restDay } = strings.todayScreen;
  // What both kinds of card have in common. It is spread before the props of each card, so a prop
  // set there by name wins.
  const card = { navigation, name: user?.name, unitOfMeasurement: user?.unitOfMeasurementV2 };

  // Reached through whenViewable, which gets the call wrapped in a function. Calling openDay
  // directly from a planned card would go round the check of the week.
  const openDay = (dayId: string, date?: string) =>
    navigateTo(navigation, ROUTE_WORKOUT_STACK, { screen: ROUTE_TRAIN_DAY_DETAIL, params: { dayId, date } });
  const openInstantWorkout = (dayId: string) =>
    navigateTo(navigation, ROUTE_WORKOUT_STACK, { screen: ROUTE_INSTANT_WORKOUT_DETAIL, params: { dayId } });

  // The temperature appears only with a weather status, since the icon beside it is chosen by that
  // status. The View is accessible so that screen readers take icon and temperature as one item.
  // The rest picture follows the cards and depends on isRestDay alone, not on the lists being
  // empty.
  return (
    <SectionWithTitleLayout
      headerText={workoutsTitle}
      headerRightContent={
        weather?.status && (
          <View accessible style={styles.weather}>
            <WeatherIcon status={weather.status} windSpeed={weather.windSpeed} isOnPage />
            <AppText type="bodyMd">{weather.temperature}°</AppText>
          </View>
        )
      }
    >
      <View style={styles.cards}>
        {selectedWeek &&
          selectedDays.map((day) => (
            <WorkoutOverviewCard
              key={day.id}
              {...card}
              day={day}
              planId={planId}
              disableCompletion={isWeekCompletionDisabled({ locked: selectedWeek.lockedV3, userLimits: user?.limits })}
              onPressViewRun={(dayId, _isRace, date) => whenViewable(selectedWeek, () => openDay(dayId, date))}
              onWeekLocked={() => onWeekLocked(selectedWeek)}
            />
          ))}
        {instantWorkouts.map((day) => (
          <WorkoutOverviewCard key={day.id} {...card} day={day} onPressViewRun={openInstantWorkout} />
        ))}
      </View>
      {isRestDay && <TodayRestDay title={restDay.title(user?.name)} subTitle={restDay.subtitle} />}
      <TodayDivider />
      <LockedModal {...lockedModal} activeWeekIndex={activeWeekIndex} />
    </SectionWithTitleLayout>
  );
}

const styles = StyleSheet.create({
  weather: { flexDirection: 'row', alignItems: 'center', gap: SPACING.s4 },
  cards: { paddingHorizontal: SPACING.s8 },
});
