import { type AppClient, GetInstantWorkoutSummariesDocument, SelectWorkoutRecommendationDocument } from '@/api';
import { clock } from '@/platform/clock';
import { getTZOffset } from '@/running/recording/phone';
import { oneOffsOn } from '@/running/workout/instant';
import { dayOf } from '@/services/calendarDay';

import type { Recommendation } from './recommendation';

/**
 * Recommendations that may be scheduled although the runner saw a failure: the answer can have been lost, or the
 * recorder busy. The server would take them a second time.
 */
const unsettled = new Set<string>();

/** The runner has the workout. Choosing it again means another one. */
export const settle = ({ id }: Recommendation) => void unsettled.delete(id);

/** Puts a recommendation on a day, by default today, and answers the id of the workout that it became. */
export async function schedule(client: AppClient, recommendation: Recommendation, scheduleDate?: number) {
  const { id: workoutId } = recommendation;
  const moment = new Date(scheduleDate ?? clock.now());
  const earlier = unsettled.has(workoutId) && (await findScheduled(client, recommendation, moment));
  if (earlier) return earlier.id;

  unsettled.add(workoutId);
  const { data } = await client.mutate({
    mutation: SelectWorkoutRecommendationDocument,
    variables: { input: { workoutId, scheduleDate, tzOffset: getTZOffset(moment) } },
  });
  const id = data?.selectWorkoutRecommendation?.id;
  if (!id) throw new Error('The server said nothing');
  return id;
}

/** A workout doesn't name the recommendation that it came from, so it is known by what it asks of the runner. */
async function findScheduled(client: AppClient, { runTitle, outdoor }: Recommendation, moment: Date) {
  const { data } = await client.query({
    query: GetInstantWorkoutSummariesDocument,
    variables: oneOffsOn(dayOf(moment)),
    fetchPolicy: 'network-only',
  });
  return data?.getInstantWorkouts?.find(
    (day) => !day.completed && day.runTitle === runTitle && day.outdoor?.description === outdoor?.description,
  );
}
