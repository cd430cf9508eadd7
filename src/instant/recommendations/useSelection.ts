import { useRef, useState } from 'react';

import { useAppClient, useSelectWorkoutRecommendationMutation } from '@/api';
import { clock } from '@/platform/clock';
import { getTZOffset } from '@/running/recording/phone';
import {
  type ROUTE_INSTANT_WORKOUTS_RECOMMENDATION_DETAILS,
  ROUTE_TRAIN_WEEK_EDIT,
  type RouteParams,
} from '@/services/routes';

import { tellOfFailure, useFlow } from '../flow';
import { asInstant, RECORDER_OF_LAUNCHER, useRecorderSetup } from '../useRecorderSetup';
import type { Recommendation } from './recommendation';

/** Schedules a recommended workout, and ends the flow as its launcher needs. */
export function useSelection({
  launchScreen,
  scheduleDate,
  uom,
}: RouteParams[typeof ROUTE_INSTANT_WORKOUTS_RECOMMENDATION_DETAILS]) {
  const client = useAppClient();
  const flow = useFlow();
  const setUpRecorder = useRecorderSetup();
  const [send] = useSelectWorkoutRecommendationMutation();
  const [isSelecting, setIsSelecting] = useState(false);
  /** When a recorder fails, the next press must not schedule the workout a second time. */
  const scheduledId = useRef<string>(undefined);

  async function schedule(workoutId: string) {
    const tzOffset = getTZOffset(new Date(scheduleDate ?? clock.now()));
    const { data } = await send({ variables: { input: { workoutId, scheduleDate, tzOffset } } });
    const id = data?.selectWorkoutRecommendation?.id;
    if (!id) throw new Error('The server said nothing');
    // Apart from the mutation, since the workout stands even if they fail.
    const lists = Promise.allSettled([client.refetch(['GetInstantWorkoutSummaries', 'GetTrainingCalendar'])]);
    if (launchScreen === ROUTE_TRAIN_WEEK_EDIT) await lists;
    return id;
  }

  async function take(recommendation: Recommendation) {
    const id = scheduledId.current ?? (await schedule(recommendation.id));
    scheduledId.current = id;
    if (!flow.isOpen()) return;
    const recorder = RECORDER_OF_LAUNCHER[launchScreen];
    if (!recorder || (await setUpRecorder(recorder, asInstant({ ...recommendation, id }), uom))) flow.close();
  }

  async function select(recommendation: Recommendation) {
    setIsSelecting(true);
    await take(recommendation).catch((error: unknown) => tellOfFailure('The workout was not scheduled', error));
    setIsSelecting(false);
  }

  return { select, isSelecting };
}
