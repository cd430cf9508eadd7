/*
 * Shows the plan for one selected day, or the welcome-back screen to a runner who counts as
 * inactive. Plan data flows from usePlan into TodayPage, where useSelectedDay turns its weeks and
 * the chosen date into the day's workouts, the marks of the calendar strip and the week in the
 * header. One-off workouts come from a query of their own and are joined to the planned ones in
 * the day's section. The strip and the week menu both write the same chosen date, and everything
 * that depends on the day is derived from it.
 */
import { useNavigation } from '@react-navigation/native';
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import {
  type ComponentRef,
  useDeferredValue,
  useEffect,
  useEffectEvent,
  useRef,
  useState,
  useSyncExternalStore,
} from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withSequence, withTiming } from 'react-native-reanimated';

import { useGetInstantWorkoutSummariesQuery } from '@/api';
import { clock } from '@/platform/clock';
import { type PlanWeek, usePlan } from '@/running/plan/data/usePlan';
import { checkIfRestDay, isPlanOver } from '@/running/plan/rules/days';
import { countWeeksDone } from '@/running/plan/rules/weeks';
import { useWorkoutsDoneHere, withDoneHere } from '@/running/saving/unsyncedWorkouts';
import { useOneOffsOn, withoutOtherDays } from '@/running/workout/instant';
import { appState } from '@/services/appState';
import type { CalendarDay } from '@/services/calendarDay';
import { FeatureFlag, useFeatureFlags } from '@/services/flags';
import { useLaterWhenCovered } from '@/services/hooks/useLaterWhenCovered';
import { useToday } from '@/services/hooks/useToday';
import { logger } from '@/services/logger';
import { navigateTo } from '@/services/navigation';
import {
  type ROUTE_TODAY_HOME,
  ROUTE_TRAIN_WEEK_EDIT,
  ROUTE_TRAINING_CALENDAR,
  type RouteParams,
} from '@/services/routes';
import { strings } from '@/text';
import { spoken } from '@/text/spoken';
import { AppHeader } from '@/ui/AppHeader';
import { AppHeaderButton } from '@/ui/AppHeaderButton';
import { AppScreen } from '@/ui/AppScreen';
import { Icon } from '@/ui/Icon';
import { LoadFailed } from '@/ui/LoadedContent';
import { ANIMATION_DURATION } from '@/ui/motion';
import { SPACING, useThemeColors } from '@/ui/theme';

import { HomeChecks } from '../home/HomeChecks';
import { SpecialMessageBottomSheet } from '../home/messages/SpecialMessageBottomSheet';
import { useIntroductionHandOff } from '../home/useIntroductionHandOff';
import { useIsInactive } from '../plan/absence/useIsInactive';
import { useWelcomeBackActions } from '../plan/absence/useWelcomeBackActions';
import { WelcomeBackScreen } from '../plan/absence/WelcomeBackScreen';
import { findPlanWeekMonday } from '../week/weekDates';
import { TodayNoPlan } from './freeDays';
import { outlineOf, planOnDay, scheduledDayOf, workoutsOf } from './planOnDay';
import { TodayDivider } from './sections';
import { AppExpandableCalendar } from './strip/AppExpandableCalendar';
import { getMarkedDates } from './strip/marks';
import { nearestWithin, selectableRange } from './strip/stripPages';
import { TodayBackgroundGradient } from './TodayBackgroundGradient';
import { TodayExtras } from './TodayExtras';
import { TodayHeaderTitle, TodayLogo } from './TodayHeaderTitle';
import { TodayPlanSection } from './TodayPlanSection';
import { useRefreshOnReturn } from './useRefreshOnReturn';
import { useWeather } from './useWeather';

type Props = NativeStackScreenProps<RouteParams, typeof ROUTE_TODAY_HOME>;

export const todayHomeTestIDs = { screen: 'today-home-screen' };

/**
 * A single shared array, so that renders without a plan pass the same reference on. A fresh []
 * each time would look like a changed plan to whatever compares its inputs.
 */
const NO_WEEKS: readonly PlanWeek[] = [];
const HEADER_BUTTONS = { showNotificationIcon: true, showProfileIcon: true, showStatus: true };

/** The first screen of every day. */
export function TodayHome({ navigation }: Props) {
  const plan = usePlan();
  const user = plan.data?.userProfile;
  const isInactive = useIsInactive(user?.lastActive);
  const welcomeBack = useWelcomeBackActions({ navigation, plan: plan.data });
  useIntroductionHandOff(navigation);
  // TodayPage draws from this value, while the welcome-back actions and HomeChecks take plan.data
  // itself, so the two can differ for a while.
  const data = useLaterWhenCovered(plan.data);

  // Switching to the welcome-back screen unmounts TodayPage, and the chosen day is lost with it.
  // HomeChecks stands outside the choice and stays mounted either way.
  return (
    <>
      {isInactive ? (
        <WelcomeBackScreen
          {...welcomeBack}
          customHeader={<AppHeader navigation={navigation} {...HEADER_BUTTONS} customHeaderTitle={<TodayLogo />} />}
        />
      ) : (
        <TodayPage navigation={navigation} data={data} error={plan.error} refetch={plan.refetch} />
      )}
      <HomeChecks navigation={navigation} plan={plan.data} />
    </>
  );
}

/**
 * Loading is left out because the page reads it from the rest: neither data nor an error means
 * that the plan is still on its way.
 */
type TodayPageProps = Pick<Props, 'navigation'> & Omit<ReturnType<typeof usePlan>, 'loading'>;

function TodayPage({ navigation, data, error, refetch }: TodayPageProps) {
  const colors = useThemeColors();
  const hasCalendar = useFeatureFlags().evaluate({ flag: FeatureFlag.TRAINING_CALENDAR });
  const { weather, weatherLoading, refreshWeather } = useWeather();
  useRefreshOnReturn(refreshWeather);
  const { scroller, fading, turnPage } = usePageTurn();
  // What stands under the day's workouts follows their first picture.
  const hasRendered = useDeferredValue(true, false);

  // Both are undefined while loading, after a failed first load and without a plan. The fallbacks
  // below let the calendar and header be drawn in those cases too.
  const { userProfile: user, getActiveOrderV2: order } = data ?? {};
  const weeks = order?.plan?.weeks ?? NO_WEEKS;
  const activeWeekIndex = order?.plan?.activeWeekIndex ?? 0;
  const selected = useSelectedDay(weeks);
  const { today, outline, markedDates, range, selectedDate, setChosenDate } = selected;
  const { selectedWeekIndex, selectedWeek, selectedDays, isBeforePlan, isAfterPlan } = selected;
  const instantWorkouts = useInstantWorkouts(selectedDate, !!data);
  // Planned and one-off workouts are counted together, so a day with 0 planned and 1 one-off has a
  // workout available. The result goes to both the glow and the day's section, which keeps the two
  // in agreement.
  const isRestDay = checkIfRestDay({
    hasPlan: !!order,
    workoutAvailable: selectedDays.length + instantWorkouts.length > 0,
    startDate: outline.firstDate,
    endDate: outline.lastDate,
    selectedDate,
  });

  // Today's own date may be stored here as well. useSelectedDay clears it in the next render, so
  // that the page follows the clock again.
  const onDateChanged = (date: CalendarDay) => {
    setChosenDate(date);
    turnPage();
  };

  // Goes to the day of the week's first workout, or to the week's Monday if that gives no day. An
  // index without a week yields no date, and the selection stays as it is.
  const handleManualWeekSelection = (index: number) => {
    const week = weeks[index];
    // All its workouts may have been moved to other weeks.
    const date = scheduledDayOf(workoutsOf(week)[0]) ?? (week && findPlanWeekMonday(weeks, week));
    if (date) setChosenDate(date);
  };

  const onPressCalendar = () => {
    // The edit screen is given a week number counted from 1, so index 2 becomes 3. An index below
    // 0, as on a day outside the weeks, is raised to 0 first and opens week 1.
    if (hasCalendar) navigateTo(navigation, ROUTE_TRAINING_CALENDAR);
    else navigateTo(navigation, ROUTE_TRAIN_WEEK_EDIT, { weekIndex: Math.max(0, selectedWeekIndex) + 1 });
  };

  // The order of the checks matters. Any one-off workout skips the greetings, since it has to be
  // shown even before, after or without a plan. Next comes an order whose plan is not there yet,
  // then the time before the plan, then the time after it or a plan without active days.
  const dayBlock = () => {
    const { upcomingPlanText, noPlan } = strings.todayScreen;
    if (instantWorkouts.length === 0) {
      const greeting = (subTitle: string) => <Greeting name={user?.name} subTitle={subTitle} />;
      if (order && !order.plan) return greeting(strings.orderStatusScreen.loadingStages.stage1(false));
      if (isBeforePlan) return greeting(upcomingPlanText);
      if (isAfterPlan || outline.activeDays.length === 0) {
        // Draws nothing until data has arrived, so that a runner with a plan is not told during
        // loading that there is none. An order whose plan has no active days also stays blank
        // here, unless the day is after the plan.
        return data && (isAfterPlan || !order) && greeting(noPlan.text);
      }
    }
    return (
      <TodayPlanSection
        navigation={navigation}
        user={user}
        planId={order?.planId}
        activeWeekIndex={activeWeekIndex}
        selectedWeek={selectedWeek}
        selectedDays={selectedDays}
        instantWorkouts={instantWorkouts}
        isRestDay={isRestDay}
        weather={weather}
      />
    );
  };

  // Made apart, so that either is drawn without the other.
  const day = dayBlock();
  // needsPlan stays false until data is there, which keeps suggested plans from flashing up during
  // loading. It is judged by today and not by the selected day, so leafing past the end of a
  // running plan does not bring them up.
  const extras = hasRendered && (
    <TodayExtras
      navigation={navigation}
      plan={data}
      needsPlan={!!data && (!order || isPlanOver(weeks, today))}
      selectedWeek={selectedWeek}
      weather={weather}
      weatherLoading={weatherLoading}
    />
  );

  // LoadFailed takes the day's place when there is an error and nothing to show. If a later fetch
  // fails while older data is at hand, the day stays. The extras are drawn in both cases.
  return (
    <AppScreen testID={todayHomeTestIDs.screen} isFocusAware>
      <AppHeader
        navigation={navigation}
        {...HEADER_BUTTONS}
        customBackgroundColor={colors.white}
        customHeaderLeft={
          <AppHeaderButton
            type="custom"
            customIcon={<Icon name="calendar" />}
            aria-label={spoken.trainingCalendar}
            onPress={onPressCalendar}
          />
        }
        customHeaderTitle={
          <TodayHeaderTitle
            selectedWeek={selectedWeek}
            weeks={weeks}
            weeksDone={countWeeksDone(order?.plan)}
            onChangeWeek={handleManualWeekSelection}
          />
        }
      />
      <AppExpandableCalendar
        date={selectedDate}
        onDateChanged={onDateChanged}
        markedDates={markedDates}
        range={range}
        today={today}
      />
      <ScrollView ref={scroller} style={styles.scroller} contentContainerStyle={styles.content}>
        <TodayBackgroundGradient isRestDay={isRestDay} />
        <Animated.View style={fading}>
          {/* A run can be started without any plan. */}
          {!data && error ? <LoadFailed customBackgroundColor="transparent" onPressRefresh={refetch} /> : day}
          {extras}
        </Animated.View>
      </ScrollView>
      <SpecialMessageBottomSheet navigation={navigation} />
    </AppScreen>
  );
}

/**
 * The title is worked out again whenever appState reports a change, and also on each render. Being
 * a string, it is compared by its text, so a change of app state redraws the greeting only when
 * the words differ.
 */
function Greeting({ name, subTitle }: { name?: string | null; subTitle: string }) {
  // Whoever comes back in the evening is not wished a good morning.
  const title = useSyncExternalStore(appState.subscribe, () =>
    strings.todayScreen.noPlan.title(name, new Date(clock.now())),
  );
  return (
    <>
      <TodayNoPlan title={title} subTitle={subTitle} />
      <TodayDivider />
    </>
  );
}

/** The day that the runner looks at, and what the plan holds for it. */
function useSelectedDay(weeks: readonly PlanWeek[]) {
  // The chosen date is kept out of useOutline, so picking another day leaves the inputs of the
  // outline, marks and range unchanged.
  const { today, outline, markedDates, range } = useOutline(weeks);
  /** Unset for today, whichever day that becomes. Another day stays until the runner leaves it. */
  const [chosenDate, setChosenDate] = useState<CalendarDay>();
  // Setting state during render makes React render again at once, and the check fails the next
  // time because undefined is not today. Say the runner picks the 5th on the 4th: once the 5th
  // begins the choice is cleared, and on the 6th the page shows the 6th instead of staying on the
  // 5th.
  if (chosenDate === today) setChosenDate(undefined);
  // The limit is applied to the result and not written back, so the chosen date itself survives a
  // change of range.
  const selectedDate = nearestWithin(chosenDate ?? today, range);
  return { today, outline, markedDates, range, selectedDate, setChosenDate, ...planOnDay(outline, selectedDate) };
}

/** Worked out anew only with the plan and the day. */
function useOutline(weeks: readonly PlanWeek[]) {
  const today = useToday();
  const outline = outlineOf(weeks);
  const markedDates = getMarkedDates(outline.activeDays);
  return { today, outline, markedDates, range: selectableRange(markedDates, today) };
}

/** On a weak signal they may fail while the plan gets through, and would be missing from the day without a word. */
function useInstantWorkouts(day: CalendarDay, hasPlan: boolean) {
  // Cached workouts for the day can be shown at once, while the request still goes out and brings
  // them up to date.
  const { data, error, refetch } = useGetInstantWorkoutSummariesQuery({
    fetchPolicy: 'cache-and-network',
    variables: useOneOffsOn(day),
  });
  const screen = useNavigation();
  // As an effect event this reads the latest error and refetch when it runs. They need not be
  // dependencies of the effect below, which would otherwise run again with each new error and
  // could retry in a loop.
  const retry = useEffectEvent(() => {
    // The plan may arrive while another screen lies on top. Nothing is fetched then, and the focus
    // listener makes up for it on return. The catch keeps a repeated failure from becoming an
    // unhandled rejection.
    if (error && screen.isFocused()) refetch().catch((failure: unknown) => logger.info('No one-off workouts', failure));
  });
  // Retries when the plan comes through, a sign that the network is back, and whenever the screen
  // gains focus. addListener returns its own unsubscribe function, which serves as the cleanup.
  useEffect(() => {
    retry();
    return screen.addListener('focus', () => retry());
  }, [hasPlan, screen]);
  return withDoneHere(withoutOtherDays(data?.getInstantWorkouts, day), useWorkoutsDoneHere());
}

/** The page blinks and goes back to its top, so that it is seen to show another day. */
function usePageTurn() {
  const scroller = useRef<ComponentRef<typeof ScrollView>>(null);
  const opacity = useSharedValue(1);
  // The shift is tied to the opacity: 3 points down at opacity 0, 1.5 at 0.5 and none at 1, so the
  // content rises into place as it appears.
  const fading = useAnimatedStyle(() => ({
    opacity: opacity.get(),
    transform: [{ translateY: 3 * (1 - opacity.get()) }],
  }));

  // Calling this again in the middle of a blink replaces the running sequence and fades out from
  // the opacity reached so far. The scroll starts along with the fade and does not wait for it.
  const turnPage = () => {
    const { dur100, dur200 } = ANIMATION_DURATION;
    opacity.set(withSequence(withTiming(0, { duration: dur100 }), withTiming(1, { duration: dur200 })));
    scroller.current?.scrollTo({ y: 0 });
  };

  return { scroller, fading, turnPage };
}

const styles = StyleSheet.create({
  // The glow reaches into the strip's round corners.
  scroller: { marginTop: -SPACING.s16 },
  content: { paddingTop: SPACING.s32, paddingBottom: SPACING.s24 },
});
