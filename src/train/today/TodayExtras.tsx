/*
 * Puts together the lower part of the today page: insights, tips, runs that can be started at once
 * and, if a plan is needed, suggested plans. The feature flag decides whether the run tiles exist,
 * and needsPlan decides where they stand. A tapped tile leads either to the run type dialog and on
 * to the recorder, or to the goal screen of the instant workouts.
 */
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Ability, type ActivityType, RunType } from '@/api/enums';
import type { PlanData, PlanWeek } from '@/running/plan/data/usePlan';
import { openRecorder } from '@/running/recording/openRecorder';
import { SelectRunTypeModal } from '@/running/workout/SelectRunTypeModal';
import { useRunTypeChoice } from '@/running/workout/useRunTypeChoice';
import { FeatureFlag, useFeatureFlags } from '@/services/flags';
import { navigateTo } from '@/services/navigation';
import { ROUTE_INSTANT_WORKOUTS_RUN_GOAL, ROUTE_INSTANT_WORKOUTS_STACK, ROUTE_TODAY_HOME } from '@/services/routes';
import { strings } from '@/text';
import { getDefaultUom } from '@/text/units';
import { SPACING } from '@/ui/theme';

import { TodayInsights } from './insights/TodayInsights';
import { SectionWithTitleLayout, TodayDivider } from './sections';
import { TodayRunInstantWorkoutsList } from './TodayRunInstantWorkoutsList';
import { TodaySuggestedPlans } from './TodaySuggestedPlans';
import { TodayTipsList } from './TodayTipsList';
import type { Weather } from './useWeather';

interface TodayExtrasProps {
  navigation: Parameters<typeof navigateTo>[0];
  plan?: PlanData;
  /** There is none, or it is over. */
  needsPlan: boolean;
  /**
   * This, weather and weatherLoading are not unpacked below but reach TodayInsights through the
   * rest props, so a prop added here lands there too unless it is taken out by name.
   */
  selectedWeek?: PlanWeek;
  weather: Weather | null;
  weatherLoading: boolean;
}

/** All that stands under the day's workouts. Without a plan, the ways to get running come first. */
export function TodayExtras({ navigation, plan, needsPlan, ...insights }: TodayExtrasProps) {
  const insets = useSafeAreaInsets();
  const offersRuns = useFeatureFlags().evaluate({ flag: FeatureFlag.INSTANT_WORKOUTS });
  // The two belong together: ask starts the choice, SelectRunTypeModal is driven by dialog, and
  // the option picked goes to openRecorder.
  const { ask, dialog } = useRunTypeChoice((option) => openRecorder(navigation, option));
  const { userProfile: user, getActiveOrderV2: order, getTodayTips: tips } = plan ?? {};
  // The plan's finishing ability goes before the ability on the order. Beginner stands in when
  // neither is there, as with no order at all.
  const ability = order?.plan?.finishingAbilityV2 ?? order?.runningAbility ?? Ability.Beginner;

  // A free run skips the goal screen and asks for its type instead. Other types carry their
  // activity and workout type along, with the today page named as the launch screen.
  const onSelectInstantRun = (activityType: ActivityType, workoutType: RunType) => {
    if (workoutType === RunType.FreeRun) return ask();
    navigateTo(navigation, ROUTE_INSTANT_WORKOUTS_STACK, {
      screen: ROUTE_INSTANT_WORKOUTS_RUN_GOAL,
      params: { activityType, workoutType, launchScreen: ROUTE_TODAY_HOME },
    });
  };
  // One element for two places, above the suggested plans or below the tips. The two conditions on
  // needsPlan must stay opposites, or the tiles would show twice or not at all. With the flag off
  // this is false, which draws nothing.
  const startRun = offersRuns && <TodayRunInstantWorkoutsList selectInstantRun={onSelectInstantRun} />;

  return (
    <>
      {needsPlan && (
        <>
          {startRun}
          {offersRuns && <TodayDivider />}
          <TodaySuggestedPlans navigation={navigation} ability={ability} />
          <TodayDivider />
        </>
      )}
      <TodayInsights {...insights} order={order} uom={user?.unitOfMeasurementV2 ?? getDefaultUom()} />
      <TodayDivider />
      {!!tips?.length && (
        <SectionWithTitleLayout headerText={strings.todayScreen.tipsTitle}>
          <TodayTipsList tips={tips} />
          <TodayDivider />
        </SectionWithTitleLayout>
      )}
      {!needsPlan && startRun}
      <SelectRunTypeModal {...dialog} bottomOffset={SPACING.s24 + insets.bottom} />
    </>
  );
}
