import { type ReactNode, useEffect, useRef, useState } from 'react';
import { FlatList, type FlatListProps, Keyboard, StyleSheet, View } from 'react-native';

import { OUT_OF_REACH } from '@/ui/outOfReach';
import { SPACING } from '@/ui/theme';
import { useBottomInset } from '@/ui/useBottomInset';

type ListProps<Item> = Pick<
  FlatListProps<Item>,
  'data' | 'renderItem' | 'initialNumToRender' | 'showsVerticalScrollIndicator' | 'ListEmptyComponent' | 'onEndReached'
>;

interface SearchResultsProps<Item> extends ListProps<Item> {
  /** Each new one is answered from the top. */
  query: string;
  /** The runner is in the search's field. */
  isTyping: boolean;
  /** Keeps the cards, which the next search fills sooner than it would make new ones. */
  isHidden?: boolean;
  /** Scrolls away with the cards. */
  header?: ReactNode;
  /** Left and right of the cards. */
  margin: number;
}

/** More than a phone draws at once. */
const FIRST_RESULTS = 30;

/** How many results a search has to find: few at each key press, and more where the runner scrolls to their end. */
export function useMostResults(query: string) {
  const [wanted, setWanted] = useState({ query, most: FIRST_RESULTS });
  const most = wanted.query === query ? wanted.most : FIRST_RESULTS;
  return { most, findMore: () => setWanted({ query, most: 4 * most }) };
}

/**
 * In heights of the list. Every card that is drawn is filled anew by a key press, so meanwhile none is drawn ahead but the
 * next one, which a screen reader needs to go on.
 */
const DRAWN = { typing: 1.2, browsing: 7 };

/**
 * The cards that a search finds at each key press. Unlike a recycling list, this one doesn't measure and place them in a
 * second pass.
 */
export function SearchResults<Item>({ query, isTyping, isHidden, header, margin, ...list }: SearchResultsProps<Item>) {
  const bottom = useBottomInset();
  const [isAtTop, setIsAtTop] = useState(true);
  const scroller = useRef<FlatList<Item>>(null);
  useEffect(() => {
    scroller.current?.scrollToOffset({ offset: 0, animated: false });
  }, [query]);

  return (
    <View {...(isHidden && OUT_OF_REACH)} style={[styles.fill, isHidden && styles.hidden]}>
      <FlatList
        {...list}
        ref={scroller}
        // Always there: a browser tells of a new size, but not that something went.
        ListHeaderComponent={<>{header}</>}
        keyExtractor={byPlace}
        windowSize={isTyping && isAtTop ? DRAWN.typing : DRAWN.browsing}
        // A mouse wheel and a screen reader scroll while the field keeps the keyboard.
        onScroll={({ nativeEvent }) => setIsAtTop(nativeEvent.contentOffset.y <= 0)}
        // In heights of the list. A screen reader doesn't scroll to the very end.
        onEndReachedThreshold={1}
        onScrollBeginDrag={Keyboard.dismiss}
        // Browsers report no drag.
        onTouchMove={Keyboard.dismiss}
        keyboardShouldPersistTaps="handled"
        automaticallyAdjustKeyboardInsets
        contentContainerStyle={{ paddingHorizontal: margin, paddingBottom: bottom + SPACING.s16 }}
      />
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 }, hidden: { opacity: 0, pointerEvents: 'none' } });

/** So that a key press fills the cards that stand, instead of making new ones. */
const byPlace = (_: unknown, index: number) => String(index);
