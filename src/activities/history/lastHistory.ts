import {
  type AppClient,
  GetAllActivitiesByDateDocument,
  type GetAllActivitiesByDateQueryVariables,
  GetPerformanceSummariesDocument,
  type GetPerformanceSummariesQueryVariables,
  GetWorkoutsSummariesDocument,
  type GetWorkoutsSummariesQueryVariables,
} from '@/api';
import { withoutSecrets } from '@/api/cache/snapshot';
import { attempt } from '@/services/guarded';
import { getObjectFromMkkvStorage, setObjectToMkkvStorage } from '@/services/store';
import type { ObjectForms } from '@/services/store/forms';

interface Questions {
  performance: GetPerformanceSummariesQueryVariables;
  workouts: GetWorkoutsSummariesQueryVariables;
  list: GetAllActivitiesByDateQueryVariables;
}

/** Answers today's questions with what the last start of the app has seen, until the server does: there may be no signal. */
export function showLastHistory({ cache }: AppClient, { performance, workouts, list }: Questions): void {
  const listed = { query: GetAllActivitiesByDateDocument, variables: list };
  const last = cache.readQuery(listed) ? undefined : getObjectFromMkkvStorage('LAST_HISTORY');
  if (!last) return;
  // Nobody watches them yet.
  const broadcast = false;
  cache.writeQuery({ ...listed, data: last.list, broadcast });
  cache.writeQuery({ query: GetWorkoutsSummariesDocument, variables: workouts, data: last.workouts, broadcast });
  cache.writeQuery({
    query: GetPerformanceSummariesDocument,
    variables: performance,
    data: last.performance,
    broadcast,
  });
}

export function keepHistory(seen: ObjectForms['LAST_HISTORY']): void {
  const { userProfile } = seen.workouts;
  const workouts = { ...seen.workouts, userProfile: userProfile && withoutSecrets(userProfile) };
  attempt('Keeping the history', () => setObjectToMkkvStorage('LAST_HISTORY', { ...seen, workouts }));
}
