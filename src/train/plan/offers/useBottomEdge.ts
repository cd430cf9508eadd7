import { useNavigation } from '@react-navigation/native';

import { isIOS } from '@/platform/device';

/** An offer keeps clear of the home bar, unless the tabs lie in between: only on iOS does a modal screen cover them. */
export function useBottomEdge(): 'bottom'[] {
  const isInTab = useNavigation().getParent()?.getState().type === 'tab';
  return isInTab && !isIOS() ? [] : ['bottom'];
}
