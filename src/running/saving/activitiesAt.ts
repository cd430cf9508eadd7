import { type AppClient, GetAllActivitiesByDateDocument } from '@/api';
import type { ActivityType } from '@/api/enums';
import { ONE_SEC_MS } from '@/text/time';

/** What the server has of this kind from that second, each recording on its own. */
export async function activitiesAt(client: AppClient, start: number, type: ActivityType) {
  const { data } = await client.query({
    query: GetAllActivitiesByDateDocument,
    variables: { startDate: start - ONE_SEC_MS, endDate: start + ONE_SEC_MS, filterDuplicates: false },
    fetchPolicy: 'no-cache',
  });
  const activities = data?.getAllActivitiesByDate?.activities ?? [];
  return activities.flatMap((each) =>
    each?.type === type && Math.abs((each.createdOn ?? NaN) - start) < ONE_SEC_MS ? [each] : [],
  );
}
