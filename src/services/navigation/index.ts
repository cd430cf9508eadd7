import { CommonActions, type NavigationProp, type NavigationState, type PartialState } from '@react-navigation/native';

import type { NestedScreen, RouteName, RouteParams } from '../routes';

type Navigation = Pick<NavigationProp<ReactNavigation.RootParamList>, 'dispatch' | 'getState' | 'getParent'>;
type AnyState = NavigationState | PartialState<NavigationState>;

interface NavigateOptions {
  /** Keeps the open screen's parameters and lays the given ones over them. */
  merge?: boolean;
}

/**
 * Goes to a screen by name. Where the stack already holds it, this returns to the most recent one instead of
 * opening a second copy; where another navigator holds it, that navigator comes to the front.
 */
export function navigateTo<Name extends RouteName>(
  navigation: Navigation,
  name: Name,
  params?: RouteParams[Name] | NestedScreen,
  { merge = false }: NavigateOptions = {},
): void {
  const target = { name, params: returning(params, merge), merge, pop: true };
  let navigator: Navigation | undefined = navigation;
  let top = navigation;
  while (navigator) {
    if (navigator.getState().routeNames.includes(name as never)) {
      navigator.dispatch(CommonActions.navigate(target));
      return;
    }
    top = navigator;
    navigator = navigator.getParent() as Navigation | undefined;
  }
  const path = pathTo(name, top.getState());
  const outermost = path?.[0];
  if (!path || !outermost) {
    top.dispatch(CommonActions.navigate(target));
    return;
  }
  const nested = path.slice(1).reduceRight<object>((inner, screen) => ({ screen, params: inner, pop: true }), {
    screen: name,
    params: target.params,
    merge,
    pop: true,
  });
  top.dispatch(CommonActions.navigate({ name: outermost, params: nested, pop: true }));
}

/** A nested target ({screen, params}) has to be returned to as well. */
function returning(params: object | undefined, merge: boolean): object | undefined {
  if (!params || !('screen' in params)) return params;
  const inner = 'params' in params ? (params.params as object | undefined) : undefined;
  return { ...params, params: returning(inner, merge), merge, pop: true };
}

/** Names of the routes that lead to the open navigator which knows the name; the one in front is asked first. */
function pathTo(name: string, state: AnyState): string[] | undefined {
  const front = state.routes[state.index ?? state.routes.length - 1];
  const others = state.routes.filter((route) => route !== front).reverse();
  for (const route of front ? [front, ...others] : others) {
    if (!route.state) continue;
    if (route.state.routeNames?.includes(name as never)) return [route.name];
    const deeper = pathTo(name, route.state);
    if (deeper) return [route.name, ...deeper];
  }
  return undefined;
}
