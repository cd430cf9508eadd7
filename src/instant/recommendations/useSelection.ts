import { useRef, useState } from 'react';

import { useAppClient } from '@/api';
import {
  type ROUTE_INSTANT_WORKOUTS_RECOMMENDATION_DETAILS,
  ROUTE_TRAIN_WEEK_EDIT,
  type RouteParams,
} from '@/services/routes';

import { tellOfFailure, useFlow } from '../flow';
import { asInstant, RECORDER_OF_LAUNCHER, useRecorderSetup } from '../useRecorderSetup';
import type { Recommendation } from './recommendation';
import { schedule, settle } from './schedule';

/** Schedules a recommended workout, and ends the flow as its launcher needs. */
export function useSelection({
  launchScreen,
  scheduleDate,
  uom,
}: RouteParams[typeof ROUTE_INSTANT_WORKOUTS_RECOMMENDATION_DETAILS]) {
  const client = useAppClient();
  const flow = useFlow();
  const setUpRecorder = useRecorderSetup();
  const [isSelecting, setIsSelecting] = useState(false);
  /** When a recorder fails, the next press must not schedule the workout a second time. */
  const scheduledId = useRef<string>(undefined);

  /** Apart from the mutation, since the workout stands even if they fail. */
  const refreshLists = () =>
    Promise.allSettled([client.refetch(['GetInstantWorkoutSummaries', 'GetTrainingCalendar'])]);

  async function scheduleAndList(recommendation: Recommendation) {
    const id = await schedule(client, recommendation, scheduleDate).catch((error: unknown) => {
      // Only the answer may have been lost.
      void refreshLists();
      throw error;
    });
    const lists = refreshLists();
    if (launchScreen === ROUTE_TRAIN_WEEK_EDIT) await lists;
    return id;
  }

  async function take(recommendation: Recommendation) {
    const id = scheduledId.current ?? (await scheduleAndList(recommendation));
    scheduledId.current = id;
    const recorder = flow.isOpen() && RECORDER_OF_LAUNCHER[launchScreen];
    if (recorder && !(await setUpRecorder(recorder, asInstant({ ...recommendation, id }), uom))) return;
    settle(recommendation);
    flow.close();
  }

  async function select(recommendation: Recommendation) {
    setIsSelecting(true);
    await take(recommendation).catch((error: unknown) => tellOfFailure('The workout was not scheduled', error));
    setIsSelecting(false);
  }

  return { select, isSelecting };
}
