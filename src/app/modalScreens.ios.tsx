import { BottomSheetModalProvider } from '@gorhom/bottom-sheet';
import type { NavigationState, PartialState } from '@react-navigation/native';
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import type { ReactNode } from 'react';
import { SafeAreaInsetsContext, useSafeAreaInsets } from 'react-native-safe-area-context';

type Routes = (NavigationState | PartialState<NavigationState>)['routes'];

interface OpenScreen {
  navigation: { getState(): { routes: Routes } };
  route: { key: string };
}

/** By the screens' keys. iOS can't make the one kind of screen the other while it is open. */
const isModal = new Map<string | undefined, boolean>();

const holdModal = (routes: Routes): boolean =>
  routes.some(({ key, state }) => isModal.get(key) || (!!state && holdModal(state.routes)));

/**
 * iOS draws a card beneath all modal screens, also beneath the one that it was opened from, and the runner would see
 * nothing happen. Such a card becomes a modal screen that looks like a card.
 */
export function placeScreen(options: NativeStackNavigationOptions, { navigation, route: { key } }: OpenScreen) {
  const { routes } = navigation.getState();
  const place = routes.findIndex((route) => route.key === key);
  const isCard = (options.presentation ?? 'card') === 'card';
  // The first of a stack is always a card.
  if (!isModal.has(key)) isModal.set(key, place > 0 && (!isCard || holdModal(routes.slice(0, place))));
  return isModal.get(key) && isCard ? { ...options, presentation: 'fullScreenModal' as const } : options;
}

interface FrameProps {
  options: NativeStackNavigationOptions;
  route: { key: string };
  children: ReactNode;
}

/** Modal screens lie above all sheets but their own. Most leave a strip of the screen behind, and the notch with it. */
export function ScreenFrame({ options, route, children }: FrameProps) {
  const insets = useSafeAreaInsets();
  if (!isModal.get(route.key)) return children;
  return (
    <SafeAreaInsetsContext value={options.presentation === 'modal' ? { ...insets, top: 0 } : insets}>
      <BottomSheetModalProvider>{children}</BottomSheetModalProvider>
    </SafeAreaInsetsContext>
  );
}
