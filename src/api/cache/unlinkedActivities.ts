import type { ApolloCache, Reference } from '@apollo/client';

import type { ActivityType } from '../enums';

/** Edits every cached list of activities that can still be linked. Each list holds the types it was asked for. */
export function editUnlinkedActivities(
  cache: ApolloCache,
  edit: (activities: readonly Reference[], holds: (type: ActivityType) => boolean) => readonly Reference[],
): void {
  cache.modify({
    fields: {
      getAllActivities(page, { storeFieldName }) {
        const args = JSON.parse(storeFieldName.slice(storeFieldName.indexOf(':') + 1) || '{}');
        if (!args.unlinked || !page?.activities) return page;
        const types: ActivityType[] | undefined = args.activityType;
        return { ...page, activities: edit(page.activities, (type) => !types || types.includes(type)) };
      },
    },
  });
}
