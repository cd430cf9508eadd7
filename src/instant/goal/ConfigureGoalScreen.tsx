import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { Children, Fragment, type ReactNode, useState } from 'react';
import { StyleSheet } from 'react-native';

import { type GetRunWorkoutRecommendationsInput, useGetRunWorkoutRecommendationsLazyQuery } from '@/api';
import { RunType } from '@/api/enums';
import { getActivityTypeColor } from '@/running/activity/kinds';
import { RaceTimeRangeAlert } from '@/running/questions/RaceTimeRangeAlert';
import { navigateTo } from '@/services/navigation';
import * as routes from '@/services/routes';
import { strings } from '@/text';
import { isPossibleTime } from '@/text/constants/raceTimes';
import { AppButton } from '@/ui/AppButton';
import { ScrollSeparator } from '@/ui/ScrollSeparator';
import { SPACING } from '@/ui/theme';

import { tellOfFailure } from '../flow';
import { GradientPage } from '../GradientPage';
import { instantWorkoutsTestIDs } from '../testIDs';
import { TourButton } from '../tour/TourButton';
import { BenchmarkSection } from './BenchmarkSection';
import { InstantWorkoutDifficultyCard } from './InstantWorkoutDifficultyCard';
import { InstantWorkoutGoalCard } from './InstantWorkoutGoalCard';
import { InstantWorkoutRaceDistanceCard } from './InstantWorkoutRaceDistanceCard';
import { InstantWorkoutTargetCard } from './InstantWorkoutTargetCard';
import * as rules from './rules';
import { useGoal } from './useGoal';

/** These lead straight to the best recommendation. */
const WITHOUT_CHOICE: readonly RunType[] = [RunType.EasyRun, RunType.Race];

/** How far or how long the workout is to be, and at what pace. */
export function ConfigureGoalScreen({
  navigation,
  route: { params },
}: NativeStackScreenProps<routes.RouteParams, typeof routes.ROUTE_INSTANT_WORKOUTS_RUN_GOAL>) {
  const { activityType, workoutType, launchScreen } = params;
  const form = useGoal(params);
  const { uom, goal, goalValue, benchmark, mileageBounds, durationBounds, request } = form;
  const [recommend, { loading }] = useGetRunWorkoutRecommendationsLazyQuery({ fetchPolicy: 'network-only' });
  const [isOutOfRange, setIsOutOfRange] = useState(false);
  const isRunType = rules.isRunTypeWorkoutType(workoutType);
  const texts = strings.instantWorkouts.configureGoalScreen;
  const testIDs = instantWorkoutsTestIDs.goal;

  function openPresets() {
    // So that the same preset counts as a new one when it is chosen again.
    navigation.setParams({ presetDistance: undefined, presetDuration: undefined });
    navigateTo(navigation, routes.ROUTE_INSTANT_WORKOUTS_GOAL_PRESETS, {
      goal,
      uom,
      currentGoalValue: goalValue,
      launchScreen,
      mileageBounds,
      durationBounds,
    });
  }

  const openBenchmark = () =>
    navigateTo(navigation, routes.ROUTE_INSTANT_WORKOUTS_BENCHMARK, {
      estimatedRaceTime: benchmark.time || undefined,
      estimatedRaceTimeType: benchmark.type,
      planBenchmarkTimes: form.plan.planBenchmarkTimes,
      orderId: form.orderId,
      launchScreen,
    });

  async function goOn(query: GetRunWorkoutRecommendationsInput) {
    // A race's time is set right here, and a treadmill would run at it.
    if (!isPossibleTime(query.benchmarkDistance ?? 0, query.benchmarkTime ?? 0)) return setIsOutOfRange(true);
    if (!WITHOUT_CHOICE.includes(workoutType)) {
      return navigateTo(navigation, routes.ROUTE_INSTANT_WORKOUTS_RECOMMENDATIONS, { ...params, uom, query });
    }
    const { data, error } = await recommend({ variables: { input: query } }).catch((error: unknown) => ({
      data: undefined,
      error,
    }));
    if (!navigation.isFocused()) return;
    const first = data?.getRunWorkoutRecommendations?.[0];
    if (!first) return tellOfFailure('No workout was recommended', error);
    navigateTo(navigation, routes.ROUTE_INSTANT_WORKOUTS_RECOMMENDATION_DETAILS, {
      ...params,
      uom,
      recommendationKey: routes.keepRecord(first),
    });
  }

  return (
    <GradientPage
      testID={testIDs.screen}
      color={getActivityTypeColor({ activityType, runType: isRunType ? workoutType : undefined })}
      title={texts.title}
      besideTitle={<TourButton />}
      subtitle={texts.subtitle(goal)}
      footer={{
        row1: (
          <AppButton
            testID={testIDs.continue}
            disabled={!request}
            loading={loading}
            onPress={() => request && isRunType && goOn(request)}
          >
            {texts.continue}
          </AppButton>
        ),
      }}
    >
      <Separated>
        {isRunType && rules.shouldRenderGoalCard(params) && (
          <InstantWorkoutGoalCard
            uom={uom}
            goalType={goal}
            goalValue={goalValue}
            setGoalType={form.setGoal}
            setGoalValue={form.setGoalValue}
            openPresets={openPresets}
            mileageBounds={mileageBounds}
            durationBounds={durationBounds}
          />
        )}
        {rules.shouldRenderRaceDistanceCard(params) && (
          <InstantWorkoutRaceDistanceCard
            uom={uom}
            distance={goalValue}
            setDistance={form.setGoalValue}
            openPresets={openPresets}
            mileageBounds={mileageBounds}
          />
        )}
        {rules.shouldRenderDifficultyCard(params) && (
          <InstantWorkoutDifficultyCard difficulty={form.difficulty} setDifficulty={form.setDifficulty} />
        )}
        {rules.shouldRenderBenchmarkCard(params) && (
          <BenchmarkSection
            missing={form.plan.missing}
            time={benchmark.time}
            type={benchmark.type}
            onPress={openBenchmark}
          />
        )}
        {rules.shouldRenderTargetCard(params) && (
          <InstantWorkoutTargetCard
            uom={uom}
            benchmarkTime={benchmark.time}
            setBenchmarkTime={form.setTargetTime}
            benchmarkPace={form.targetPace}
            setBenchmarkPace={form.setTargetPace}
          />
        )}
      </Separated>
      <RaceTimeRangeAlert
        km={request?.benchmarkDistance ?? undefined}
        isOpen={isOutOfRange}
        onClose={() => setIsOutOfRange(false)}
      />
    </GradientPage>
  );
}

const Separated = ({ children }: { children: ReactNode }) =>
  Children.toArray(children).map((section, index) => (
    <Fragment key={index}>
      {index > 0 && <ScrollSeparator style={styles.line} />}
      {section}
    </Fragment>
  ));

const styles = StyleSheet.create({ line: { marginHorizontal: SPACING.s16, marginVertical: SPACING.s12 } });
