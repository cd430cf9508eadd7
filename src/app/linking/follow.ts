import { findFocusedRoute, getActionFromState } from '@react-navigation/native';

import { AuthRef } from '@/services/authRef';
import { leaving } from '@/services/leaving';
import { prefixes } from '@/services/links';
import { isInSession, navigateTo, navigationRef } from '@/services/navigation';
import type { RouteParams } from '@/services/routes';
import { ROUTE_RESET_PASSWORD, ROUTE_STACK_ROOT } from '@/services/routes/startNames';
import { isTextUnsent, onTextGone } from '@/services/unsentText';
import { feedback } from '@/text/table/feedback';
import { Toast } from '@/ui/Toast';

import { linking } from '.';

/** The screens that one of the app's own links means. */
function stateOfLink(url: string) {
  const prefix = prefixes.find((start) => url.startsWith(start));
  return prefix === undefined ? undefined : linking.getStateFromPath(url.slice(prefix.length));
}

const isReset = (state: ReturnType<typeof stateOfLink>) =>
  !!state && findFocusedRoute(state)?.name === ROUTE_RESET_PASSWORD;

/** Of the link that starts the app, before it is known whether anybody is signed in. */
export function firstScreensOf(url: string) {
  const state = stateOfLink(url);
  if (isReset(state)) followLink(url);
  return state;
}

/** Whether the stack of the authentication state stands. Before that, its route holds at most what it will open with. */
const hasScreens = () =>
  navigationRef.isReady() && !!navigationRef.getRootState()?.routes.some(({ state }) => state?.stale === false);

let stopWaiting = () => {};

/**
 * Moves the running app to the screen that a link means. While the app still starts, or a post is being written, the
 * latest link waits for that.
 */
export function followLink(url: string): void {
  stopWaiting();
  const isReady = () => hasScreens() && !isTextUnsent();
  if (isReady()) return openLinkedScreen(url);
  const tryAgain = () => {
    if (isReady()) followLink(url);
  };
  const stops = [navigationRef.addListener('state', tryAgain), onTextGone(tryAgain)];
  stopWaiting = () => stops.forEach((stop) => stop());
}

function openLinkedScreen(url: string) {
  const state = stateOfLink(url);
  if (isReset(state) && AuthRef.current?.isLoggedIn) {
    return Toast.show({ text1: feedback.signedInReset, visibilityTime: 10_000 });
  }
  const action = state && getActionFromState(state, linking.config);
  if (action?.type !== 'NAVIGATE' || isInSession()) return;
  const { params } = action.payload as { params?: object };
  const go = () => navigateTo(navigationRef, ROUTE_STACK_ROOT, params as RouteParams[typeof ROUTE_STACK_ROOT]);
  if (leaving.ask) leaving.ask(navigationRef.getRootState(), { screen: ROUTE_STACK_ROOT, params }, go);
  else go();
}
