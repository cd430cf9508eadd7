import { type NavigationProp, type NavigationState, StackActions } from '@react-navigation/native';

import { isInsecureStackRoute } from '@/services/routes/isInsecureStackRoute';
import { ROUTE_SECURE_ROOT, ROUTE_WELCOME } from '@/services/routes/startNames';

/** What headers need of a screen's navigation, whichever navigator it belongs to. */
export type ScreenNavigation = Pick<
  NavigationProp<ReactNavigation.RootParamList>,
  'dispatch' | 'getState' | 'getParent' | 'canGoBack' | 'goBack' | 'isFocused'
>;

interface Leavable extends Pick<ScreenNavigation, 'dispatch' | 'canGoBack' | 'goBack'> {
  getState(): NavigationState | undefined;
}

/** Goes back. A screen with nothing under it gives way to the start screen, so the button is never dead. */
export function goBackOrHome(navigation: Leavable): void {
  if (navigation.canGoBack()) {
    navigation.goBack();
    return;
  }
  const isSignedOut = isInsecureStackRoute(navigation.getState()?.routes[0]?.name);
  navigation.dispatch(StackActions.replace(isSignedOut ? ROUTE_WELCOME : ROUTE_SECURE_ROOT));
}
