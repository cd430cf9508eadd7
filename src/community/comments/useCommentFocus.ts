import { type RouteProp, useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import type { FlashListRef } from '@shopify/flash-list';
import { type RefObject, useEffect } from 'react';

import { clock } from '@/platform/clock';
import type { ROUTE_COMMUNITY_COMMENT, ROUTE_COMMUNITY_POST, RouteParams } from '@/services/routes';

type Name = typeof ROUTE_COMMUNITY_POST | typeof ROUTE_COMMUNITY_COMMENT;

/** Browsers never tell that a screen has slid in, and one that was open already doesn't slide. */
const LONGEST_SLIDE_MS = 500;

/**
 * Opened by a comment button, the screen scrolls to the answers once it has slid in, and only then. Gives a function that
 * brings a new answer into view: it stands on top, while its writer may be anywhere.
 */
export function useCommentFocus(
  list: RefObject<FlashListRef<{ id: string }> | null>,
  { params: { shouldFocusComments } }: Pick<RouteProp<RouteParams, Name>, 'params'>,
): () => void {
  const navigation = useNavigation<NativeStackNavigationProp<RouteParams, Name>>();
  useEffect(() => {
    if (!shouldFocusComments) return;
    const focus = () => {
      void list.current?.scrollToIndex({ index: 0, animated: true });
      navigation.setParams({ shouldFocusComments: false });
    };
    const timer = clock.setTimeout(focus, LONGEST_SLIDE_MS);
    const unsubscribe = navigation.addListener('transitionEnd', ({ data: { closing } }) => !closing && focus());
    return () => {
      clock.clearTimeout(timer);
      unsubscribe();
    };
  }, [navigation, list, shouldFocusComments]);

  return () => {
    const show = () => void list.current?.scrollToIndex({ index: 0, viewPosition: 0.5, animated: true });
    // The list hears of the cache's change a moment later.
    clock.setTimeout(show, 0);
  };
}
