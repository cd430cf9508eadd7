import { useState } from 'react';

import {
  type GetRunWorkoutRecommendationsInput,
  useGetInstantWorkoutBenchmarkQuery,
  useGetWorkoutTypeMileageBoundsQuery,
} from '@/api';
import { InstantWorkoutGoal, type LongRunDifficulty, RunType, UnitOfMeasurementV2 } from '@/api/enums';
import { getEstimatedRaceTimeTypeDistance } from '@/running/questions/raceTime';
import { useRunnersUnit } from '@/running/questions/useRunnersUnit';
import { useToday } from '@/services/hooks/useToday';
import type { InstantWorkoutRunGoal } from '@/services/routes';
import { getUserLanguageLocale } from '@/text/locale';
import { METERS_PER_KM } from '@/text/units';

import { getDurationBounds, getPlanBenchmark, isRunTypeWorkoutType } from './rules';

/** Kilometres, until the server has told those of the run type. */
const ANY_MILEAGE = { min: 0, max: 50 };
const RECOMMENDATIONS = 10;

/** What the runner has set on the goal screen, or brought back to it, and the request that it adds up to. */
export function useGoal(params: InstantWorkoutRunGoal) {
  const { workoutType: runType, estimatedRaceTime, estimatedRaceTimeType } = params;
  const [goal, setGoal] = useState<InstantWorkoutGoal>(InstantWorkoutGoal.Distance);
  const [distance, setDistance] = useValueWithPreset(params.presetDistance);
  const [duration, setDuration] = useValueWithPreset(params.presetDuration);
  const [target, setTarget] = useState<{ seconds?: number; secondsPerMeter?: number }>({});
  const [difficulty, setDifficulty] = useState<LongRunDifficulty>();

  const { data } = useGetInstantWorkoutBenchmarkQuery({ fetchPolicy: 'cache-and-network' });
  const limits = useGetWorkoutTypeMileageBoundsQuery({
    variables: { input: { runType } },
    fetchPolicy: 'cache-and-network',
    skip: !isRunTypeWorkoutType(runType),
  }).data?.getWorkoutTypeMileageBounds;
  const mileageBounds = { min: limits?.min ?? ANY_MILEAGE.min, max: limits?.max ?? ANY_MILEAGE.max };
  const uom = useRunnersUnit(UnitOfMeasurementV2.Kilometers);

  // A race is its own benchmark. Otherwise the runner's goes before the plan's, whichever comes first.
  const plan = getPlanBenchmark(data, useToday());
  const own = estimatedRaceTime && estimatedRaceTimeType && { time: estimatedRaceTime, type: estimatedRaceTimeType };
  const isRace = runType === RunType.Race;
  // Who runs at a pace keeps it over another distance.
  const targetTime = target.secondsPerMeter ? Math.round(distance * target.secondsPerMeter) : target.seconds;
  const benchmark = isRace ? { time: targetTime, type: undefined } : own || plan;
  const benchmarkDistance = isRace ? distance : benchmark.type ? getEstimatedRaceTimeTypeDistance(benchmark.type) : 0;

  const isDistance = goal === InstantWorkoutGoal.Distance;
  const goalValue = isDistance ? distance : duration;
  const request: GetRunWorkoutRecommendationsInput = {
    benchmarkDistance: benchmarkDistance / METERS_PER_KM,
    benchmarkTime: benchmark.time,
    goalType: goal,
    goalValue: isDistance ? distance / METERS_PER_KM : duration,
    runType,
    recommendations: RECOMMENDATIONS,
    uom,
    locale: getUserLanguageLocale(),
    longRunDifficulty: difficulty,
  };

  return {
    uom,
    goal,
    setGoal,
    /** Metres or seconds. */
    goalValue,
    setGoalValue: isDistance ? setDistance : setDuration,
    difficulty,
    setDifficulty,
    benchmark,
    setTargetTime: (seconds: number) => setTarget({ seconds }),
    /** In seconds per metre; 0 while it isn't known. */
    targetPace: target.secondsPerMeter ?? (distance ? (target.seconds ?? 0) / distance : 0),
    setTargetPace: (secondsPerMeter: number) => setTarget({ secondsPerMeter }),
    plan,
    orderId: data?.getActiveOrderV2?.id,
    mileageBounds,
    durationBounds: getDurationBounds(mileageBounds, benchmarkDistance, benchmark.time),
    /** Nothing while an answer is missing. */
    request: benchmark.time && benchmarkDistance && goalValue ? request : undefined,
  };
}

/** A value that each new preset replaces. */
function useValueWithPreset(preset: number | undefined) {
  const [value, setValue] = useState(preset ?? 0);
  const [lastPreset, setLastPreset] = useState(preset);
  if (preset !== lastPreset) {
    setLastPreset(preset);
    if (preset) setValue(preset);
  }
  return [value, setValue] as const;
}
