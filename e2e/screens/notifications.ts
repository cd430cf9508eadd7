import type { RouteName } from '../../src/services/routes/index.ts';
import * as route from '../../src/services/routes/names.ts';
import { activities } from './activities.ts';
import { postThat } from './community.ts';
import { screen, type ScreenEntry } from './entry.ts';
import { support } from './support.ts';
import { train } from './train.ts';

const stacks: RouteName[] = [route.ROUTE_NOTIFICATIONS_STACK];
const account: ScreenEntry['stacks'] = [route.ROUTE_ACCOUNT_STACK];

const feed = (entry: Omit<ScreenEntry, 'route' | 'params'>) =>
  screen(route.ROUTE_NOTIFICATION_FEED, { stacks, ...entry });
const settings = (entry: Omit<ScreenEntry, 'route' | 'params'>) =>
  screen(route.ROUTE_ACCOUNT_NOTIFICATION_SETTINGS, { stacks: account, ...entry });

/** The same screen as in its tab, without the tabs. */
const inside = (stack: RouteName, entry: ScreenEntry): ScreenEntry => ({ ...entry, stacks: [...stacks, stack] });

const GET_NOTIFICATIONS = { operation: 'GetNotifications', times: 99 };

export const notifications = {
  feed: feed({ as: 'ana', shows: { text: /liked your post/ } }),
  feedEmpty: feed({ as: 'new', shows: { text: /will show up here/ } }),
  feedFailed: feed({
    as: 'ana',
    faults: [{ ...GET_NOTIFICATIONS, error: 'Out of order' }],
    shows: { button: 'Refresh' },
  }),
  post: screen(route.ROUTE_COMMUNITY_POST, {
    as: 'ana',
    stacks: [route.ROUTE_NOTIFICATIONS_STACK, route.ROUTE_NOTIFICATION_COMMUNITY_STACK],
    params: postThat(({ reactions }) => reactions.comments > 1),
    shows: { testID: 'comment-field' },
  }),
  plan: inside(route.ROUTE_NOTIFICATION_TRAIN_STACK, train.overview),
  activities: inside(route.ROUTE_NOTIFICATION_ACTIVITY_STACK, activities.list),
  support: inside(route.ROUTE_NOTIFICATION_SUPPORT_STACK, support.home),
  settings: settings({ as: 'ana', shows: { text: 'Email Marketing' } }),
};
