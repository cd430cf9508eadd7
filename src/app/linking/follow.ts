import { getActionFromState } from '@react-navigation/native';

import { prefixes } from '@/services/links';
import { isInSession, navigateTo, navigationRef } from '@/services/navigation';
import type { RouteParams } from '@/services/routes';
import { ROUTE_STACK_ROOT } from '@/services/routes/startNames';

import { linking } from '.';

/** The screens that one of the app's own links means. */
export function stateOfLink(url: string) {
  const prefix = prefixes.find((start) => url.startsWith(start));
  return prefix === undefined ? undefined : linking.getStateFromPath(url.slice(prefix.length));
}

/** Moves the running app to the screen that a link means. */
export function followLink(url: string): void {
  const state = stateOfLink(url);
  const action = state && getActionFromState(state, linking.config);
  if (action?.type !== 'NAVIGATE' || !navigationRef.isReady() || isInSession()) return;
  const { params } = action.payload as { params?: object };
  navigateTo(navigationRef, ROUTE_STACK_ROOT, params as RouteParams[typeof ROUTE_STACK_ROOT]);
}
