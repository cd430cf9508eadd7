import type { PathConfigMap } from '@react-navigation/native';

import {
  COMMUNITY,
  COMMUNITY_COMMENT,
  COMMUNITY_POST,
  COMMUNITY_SPACE,
  GARMIN_DEEP_LINK,
  PLAN_OVERVIEW,
  PROFILE,
  RACE_REFER,
  REARRANGE_WEEK,
} from '@/services/links';
import * as route from '@/services/routes/startNames';

/**
 * The path of every screen that a link can open. Four tab stacks exist once more above the notification list; links
 * mean the tabs' own.
 */
export const config: { screens: PathConfigMap<object> } = {
  screens: {
    [route.ROUTE_STACK_ROOT]: {
      // A link that starts the app finds the tabs beneath its screen, or they would later open above that.
      initialRouteName: route.ROUTE_SECURE_ROOT,
      screens: {
        [route.ROUTE_WELCOME]: 'welcome',
        // How the address signs in is the server's to say.
        [route.ROUTE_SIGN_IN_EMAIL]: { path: 'signInEmail', parse: { loginTypes: () => undefined } },
        [route.ROUTE_RESET_PASSWORD]: 'resetPassword',
        [route.ROUTE_SECURE_ROOT]: {
          screens: {
            [route.ROUTE_COMMUNITY_TAB]: {
              path: COMMUNITY,
              initialRouteName: route.ROUTE_COMMUNITY_FEED,
              screens: {
                [route.ROUTE_COMMUNITY_FEED]: '',
                [route.ROUTE_COMMUNITY_POST]: `${COMMUNITY_POST}/:postId`,
                [route.ROUTE_COMMUNITY_COMMENT]: `${COMMUNITY_COMMENT}/:commentId`,
                [route.ROUTE_COMMUNITY_SPACE]: `${COMMUNITY_SPACE}/:spaceId`,
              },
            },
            [route.ROUTE_SUPPORT_TAB]: { screens: { [route.ROUTE_SUPPORT_HOME]: 'support/:action?' } },
            [route.ROUTE_TRAIN_TAB]: {
              screens: {
                [route.ROUTE_TRAIN_WEEK_DETAIL]: REARRANGE_WEEK,
                [route.ROUTE_TRAIN_PLAN_OVERVIEW]: PLAN_OVERVIEW,
              },
            },
            [route.ROUTE_ACTIVITIES_TAB]: {
              screens: { [route.ROUTE_ACTIVITIES_HOME]: 'activitiesHome/:activitiesTab?' },
            },
          },
        },
        [route.ROUTE_ACCOUNT_STACK]: {
          screens: {
            [route.ROUTE_GARMIN_AUTH_SUCCESS]: GARMIN_DEEP_LINK,
            [route.ROUTE_ACCOUNT_NOTIFICATION_SETTINGS]: 'notifications/:action?',
            [route.ROUTE_ACCOUNT_COMMUNITY_SETTINGS]: 'communitysettings',
            [route.ROUTE_ACCOUNT_CONNECTED_APPS]: 'connectedapps',
            [route.ROUTE_ACCOUNT_OVERVIEW]: PROFILE,
          },
        },
        [route.ROUTE_SECURE_ONBOARDING_STACK_ROOT]: {
          screens: {
            [route.ROUTE_WHATS_YOUR_GOAL]: 'createPlan',
            [route.ROUTE_ONBOARDING_SHARE_PLAN]: 'sharePlan/:action?',
            [route.ROUTE_REFERRAL_PLAN_CREATE_ONBOARDING]: 'planReferral',
            [route.ROUTE_RACE_OVERVIEW]: RACE_REFER,
          },
        },
        [route.ROUTE_PLAN_EDIT_STACK]: { screens: { [route.ROUTE_PLAN_EDIT_OVERVIEW]: 'managePlan/:action?' } },
        [route.ROUTE_WORKOUT_STACK]: { screens: { [route.ROUTE_TRAIN_DAY_DETAIL]: 'workout' } },
        [route.ROUTE_ACTIVITY_STACK]: { screens: { [route.ROUTE_ACTIVITY_SUMMARY]: 'activities' } },
      },
    },
  },
};

type PathTree = string | { path?: string; screens?: Record<string, PathTree> };

/** What configured paths begin with. */
function* firstPieces(node: PathTree): Generator<string> {
  const path = typeof node === 'string' ? node : node.path;
  if (path) yield path.split('/', 1)[0]!;
  else if (typeof node !== 'string') for (const screen of Object.values(node.screens ?? {})) yield* firstPieces(screen);
}

export const configuredPaths: ReadonlySet<string> = new Set(firstPieces(config as PathTree));
