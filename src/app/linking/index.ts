import { findFocusedRoute, getStateFromPath as matchPath } from '@react-navigation/native';

import { takeGarminAuthorisation } from '@/services/garminAuthorisation';
import { prefixes } from '@/services/links';
import { ROUTE_GARMIN_AUTH_SUCCESS, ROUTE_ONBOARDING_SHARE_PLAN } from '@/services/routes/startNames';
import { setSharePlanDeepLinkParamsToMkkvStorage } from '@/services/store';

import { config } from './paths';
import { parseDeeplinkPath } from './rewrite';
import { getInitialURL, subscribe } from './sources';

/** Whoever has yet to sign up finds it after that, and nobody loses it if the app ends before the plan is ordered. */
function keepInvitation({ deep_link_sub1: param, action }: { deep_link_sub1?: string; action?: string } = {}) {
  if (param && (action === 'share' || action === 'refer')) setSharePlanDeepLinkParamsToMkkvStorage({ param, action });
}

/** The screen that a link's path means, as a navigation state. */
function getStateFromPath(link: string) {
  const path = parseDeeplinkPath(link);
  const state = path ? matchPath(path, config) : undefined;
  if (!state) return undefined;
  const { name, params } = findFocusedRoute(state) ?? {};
  // The navigation would look for this one inside the linked screen, and fail.
  if (params) Reflect.deleteProperty(params, 'screen');
  if (name === ROUTE_ONBOARDING_SHARE_PLAN) keepInvitation(params);
  const isGarminReturn = name === ROUTE_GARMIN_AUTH_SUCCESS;
  return isGarminReturn && !takeGarminAuthorisation() ? undefined : state;
}

export const linking = { prefixes, getInitialURL, subscribe, getStateFromPath, config };
