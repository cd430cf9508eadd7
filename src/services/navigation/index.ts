import {
  CommonActions,
  createNavigationContainerRef,
  type NavigationProp,
  type NavigationState,
  type PartialState,
  StackActions,
} from '@react-navigation/native';

import type { RouteName, RouteParams, RouteTarget } from '../routes';
import { ROUTE_MOBILITY_PILATES_STACK, ROUTE_SECURE_ROOT, ROUTE_STRENGTH_STACK } from '../routes/startNames';

type AnyState = NavigationState | PartialState<NavigationState>;

/** What every screen's navigation offers, whichever navigator it belongs to. */
interface Navigation extends Pick<NavigationProp<ReactNavigation.RootParamList>, 'dispatch' | 'getParent'> {
  getState(): AnyState | undefined;
}

/** The container, for code outside its screens. */
export const navigationRef = createNavigationContainerRef<RouteParams>();

interface NavigateOptions {
  /** Keeps the open screen's parameters and lays the given ones over them. */
  merge?: boolean;
}

/** Where the name is one of several, the parameters have to suit each of them. */
type ParamsOfEach<Name extends RouteName> = { [Each in Name]: (params: RouteParams[Each]) => void }[Name] extends (
  params: infer Params,
) => void
  ? Params
  : never;

type ParamsAndOptions<Params> = undefined extends Params
  ? [params?: Params, options?: NavigateOptions]
  : [params: Params, options?: NavigateOptions];

/**
 * Goes to a screen by name. Where a stack already holds it, this returns to the most recent one instead of opening a
 * second copy. The navigators around the calling screen are asked first, then those open elsewhere.
 */
export function navigateTo<Name extends RouteName>(
  navigation: Navigation,
  name: Name,
  ...[params, options]: ParamsAndOptions<ParamsOfEach<Name>>
): void {
  navigateToTarget(navigation, { route: name, params } as RouteTarget, options);
}

/** The same for a destination that is chosen elsewhere and handed over as a value. */
export function navigateToTarget(
  navigation: Navigation,
  { route, params }: RouteTarget,
  { merge = false }: NavigateOptions = {},
): void {
  const action = CommonActions.navigate(route, returning(params, merge), { merge, pop: true });
  navigation.dispatch({ ...action, target: keyOfNavigator(navigation, route) });
}

/** A nested target ({screen, params}) has to be returned to as well. */
function returning(params: object | undefined, merge: boolean): object | undefined {
  if (!params || !('screen' in params)) return params;
  const inner = 'params' in params ? (params.params as object | undefined) : undefined;
  return { ...params, params: returning(inner, merge), merge, pop: true };
}

function keyOfNavigator(navigation: Navigation, name: RouteName): string | undefined {
  const state = navigation.getState();
  if (knows(state, name)) return state?.key;
  const parent = navigation.getParent() as Navigation | undefined;
  if (parent) return keyOfNavigator(parent, name);
  // Only the container knows the states of stacks that nobody has moved in yet.
  return keyWithin(navigationRef.getRootState(), name);
}

const knows = (state: AnyState | undefined, name: RouteName) => !!state?.routeNames?.includes(name as never);

/** The stack in front is asked first, then those beneath it. */
function keyWithin(state: AnyState | undefined, name: RouteName): string | undefined {
  if (!state) return undefined;
  if (knows(state, name)) return state.key;
  const front = state.routes[state.index ?? state.routes.length - 1];
  const beneath = state.routes.filter((route) => route !== front).reverse();
  for (const route of front ? [front, ...beneath] : beneath) {
    const key = keyWithin(route.state, name);
    if (key) return key;
  }
  return undefined;
}

const SESSIONS: string[] = [ROUTE_STRENGTH_STACK, ROUTE_MOBILITY_PILATES_STACK];

const holdsSession = (state: AnyState | undefined): boolean =>
  !!state?.routes.some((route) => SESSIONS.includes(route.name) || holdsSession(route.state));

/** A strength session or a class is open. One that is left is lost, so like a run it is never navigated away from. */
export const isInSession = (): boolean => navigationRef.isReady() && holdsSession(navigationRef.getRootState());

/** Closes a screen that a link can open as the first of its stack: with nothing beneath it, the tabs take its place. */
export function navigationGoBackDeepLink(
  navigation: Pick<NavigationProp<ReactNavigation.RootParamList>, 'dispatch' | 'canGoBack' | 'goBack'>,
): void {
  if (navigation.canGoBack()) navigation.goBack();
  else navigation.dispatch(StackActions.replace(ROUTE_SECURE_ROOT));
}
