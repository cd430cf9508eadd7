import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';

import type { ScreenNavigation } from '@/ui/AppBackButton/goBackOrHome';
import { AppHeader } from '@/ui/AppHeader';

interface OpenScreen {
  navigation: ScreenNavigation;
  route: { key: string };
}

/** A modal screen whose header holds nothing but the way out. */
export function closableModal({ navigation, route }: OpenScreen): NativeStackNavigationOptions {
  // As the first of its stack it fills the screen, and iOS would show all that follows a modal as modals.
  const presentation = navigation.getState()?.routes[0]?.key === route.key ? 'card' : 'modal';
  return {
    presentation,
    header: () => <AppHeader navigation={navigation} headerRight="close" screenPresentationType={presentation} />,
  };
}
