import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useState } from 'react';

import { EstimatedRaceTimeTypeV2, RaceTerrain } from '@/api/enums';
import { isTimeInRange } from '@/running/questions/raceTime';
import { RaceTimeRangeAlert } from '@/running/questions/RaceTimeRangeAlert';
import { navigateTo } from '@/services/navigation';
import {
  type ROUTE_INSTANT_WORKOUTS_BENCHMARK,
  ROUTE_INSTANT_WORKOUTS_PLAN_BENCHMARK_UPDATE_SCREEN,
  type RouteParams,
} from '@/services/routes';
import { strings } from '@/text';
import { parseTimeFromSeconds } from '@/text/time';
import { AppButton } from '@/ui/AppButton';

import { useFlow } from '../flow';
import { Caption } from '../goal/cardParts';
import { PlainPage } from '../PlainPage';
import { InstantWorkoutBenchmarkCard } from './InstantWorkoutBenchmarkCard';

/** The race time that the workout's paces come from, and the plan's too if the runner wishes. */
export function BenchmarkScreen({
  navigation,
  route: { params },
}: NativeStackScreenProps<RouteParams, typeof ROUTE_INSTANT_WORKOUTS_BENCHMARK>) {
  const { estimatedRaceTime, estimatedRaceTimeType, planBenchmarkTimes, orderId, launchScreen } = params;
  const { returnToGoal } = useFlow();
  const [time, setTime] = useState(estimatedRaceTime ?? 0);
  const [type, setType] = useState(estimatedRaceTimeType ?? EstimatedRaceTimeTypeV2.FiveK);
  const [updatesPlan, setUpdatesPlan] = useState(false);
  const [isOutOfRange, setIsOutOfRange] = useState(false);
  const planTime = planBenchmarkTimes?.[type];
  const isUnchanged = type === estimatedRaceTimeType && time === estimatedRaceTime && time === planTime;
  const texts = strings.instantWorkouts.benchmarkScreen;

  function save() {
    const { hours, minutes, seconds } = parseTimeFromSeconds(time);
    if (!isTimeInRange(type, hours, minutes, seconds)) return setIsOutOfRange(true);
    if (!updatesPlan || !planTime) {
      return returnToGoal({ estimatedRaceTime: time, estimatedRaceTimeType: type, launchScreen });
    }
    navigateTo(navigation, ROUTE_INSTANT_WORKOUTS_PLAN_BENCHMARK_UPDATE_SCREEN, {
      planBenchmark: { distance: type, secs: time },
      previousTimeSecs: planTime,
      raceTerrain: RaceTerrain.Flat,
      orderId,
      launchScreen,
    });
  }

  return (
    <PlainPage
      title={texts.title}
      button={
        <AppButton disabled={isUnchanged} onPress={save}>
          {texts.save}
        </AppButton>
      }
    >
      <Caption>{texts.subtitle}</Caption>
      <Caption>{texts.caption}</Caption>
      <InstantWorkoutBenchmarkCard
        benchmarkType={type}
        benchmarkTime={time}
        setBenchmarkType={setType}
        setBenchmarkTime={setTime}
        planUpdateToggle={updatesPlan}
        setPlanUpdateToggle={planTime ? setUpdatesPlan : undefined}
      />
      <RaceTimeRangeAlert type={type} isOpen={isOutOfRange} onClose={() => setIsOutOfRange(false)} />
    </PlainPage>
  );
}
