import { findFocusedRoute, getStateFromPath as matchPath } from '@react-navigation/native';

import { takeGarminAuthorisation } from '@/services/garminAuthorisation';
import { prefixes } from '@/services/links';
import { ROUTE_GARMIN_AUTH_SUCCESS } from '@/services/routes/startNames';

import { config } from './paths';
import { parseDeeplinkPath } from './rewrite';
import { getInitialURL, subscribe } from './sources';

/** The screen that a link's path means, as a navigation state. */
function getStateFromPath(link: string) {
  const path = parseDeeplinkPath(link);
  const state = path ? matchPath(path, config) : undefined;
  if (!state) return undefined;
  const { name, params } = findFocusedRoute(state) ?? {};
  // The navigation would look for this one inside the linked screen, and fail.
  if (params) Reflect.deleteProperty(params, 'screen');
  const isGarminReturn = name === ROUTE_GARMIN_AUTH_SUCCESS;
  return isGarminReturn && !takeGarminAuthorisation() ? undefined : state;
}

export const linking = { prefixes, getInitialURL, subscribe, getStateFromPath, config };
