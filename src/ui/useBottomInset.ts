import { BottomTabBarHeightContext } from '@react-navigation/bottom-tabs';
import { use } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

/** What the home bar takes from the end of a screen: nothing where the tabs lie in between. */
export function useBottomInset(): number {
  const { bottom } = useSafeAreaInsets();
  return use(BottomTabBarHeightContext) === undefined ? bottom : 0;
}
