import { noteActive } from './account/profiles.ts';
import { resolvers as account } from './account/resolvers.ts';
import { receiveArrivals } from './activity/activities.ts';
import { resolvers as activity } from './activity/resolvers.ts';
import { resolvers as community } from './community/resolvers.ts';
import type { RunnerContext } from './context.ts';
import { resolvers as instant } from './instant/resolvers.ts';
import { resolvers as notification } from './notification/resolvers.ts';
import { easeComeback, easeMissedRuns, finishChanges } from './order/changes.ts';
import { resolvers as order } from './order/resolvers.ts';
import { resolvers as race } from './race/resolvers.ts';
import { resolvers as service } from './service/resolvers.ts';
import { resolvers as workout } from './workout/resolvers.ts';

/** Every theme answers its own part of the schema. */
export const themes = { account, order, workout, activity, instant, race, community, notification, service };

/** Does what has become due since the runner's last request: nothing here waits for a timer. */
export function catchUp(context: RunnerContext) {
  receiveArrivals(context);
  finishChanges(context);
  easeComeback(context);
  easeMissedRuns(context);
}

/** Sent by the app on its own; they don't show that somebody is back. */
const AUTOMATIC = ['updateTimeZone', 'saveDevicePushToken', 'processCommunityFeedViewedPosts', 'deleteUser'];

/** Called after every change that a runner has made. */
export function noteChange(context: RunnerContext, field: string) {
  if (!AUTOMATIC.includes(field)) noteActive(context);
}
