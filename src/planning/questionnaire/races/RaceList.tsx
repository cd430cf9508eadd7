import { useEffect, useRef } from 'react';
import { FlatList, Keyboard, type ListRenderItemInfo, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { strings } from '@/text';
import { AppText } from '@/ui/AppText';
import { getLocalImage } from '@/ui/localImages';
import { SPACING } from '@/ui/theme';

import { type ListedRace, NoRaceCard, RaceCard } from './cards';
import type { RaceGroup } from './raceIndex';
import { findYourRaceScreenTestIDs as testIDs } from './testIDs';

type Group = RaceGroup<ListedRace>;

interface RaceListProps {
  /** Without one the popular races are listed. */
  query: string;
  getRaces: (query: string) => Group[];
  popular: Group[];
  popularTitle: string;
  isTyping: boolean;
  onPressRaces: (raceIds: string[]) => void;
  onPressAdd: () => void;
}

const ADD_RACE_AFTER = 2;
/** In heights of the list. Every card that is drawn is filled anew by a key press, so none is drawn ahead meanwhile. */
const DRAWN = { typing: 1, browsing: 7 };

/** Unlike a recycling list, this one doesn't measure and place its cards in a second pass after each key press. */
export function RaceList({
  query,
  getRaces,
  popular,
  popularTitle,
  isTyping,
  onPressRaces,
  onPressAdd,
}: RaceListProps) {
  const { bottom } = useSafeAreaInsets();
  const found = query ? getRaces(query) : undefined;
  const groups = found ?? popular;
  const list = useRef<FlatList<Group>>(null);
  useEffect(() => {
    list.current?.scrollToOffset({ offset: 0, animated: false });
  }, [query]);

  const addRace = (
    <NoRaceCard
      text={strings.findYourRace.noRaceCard.text}
      backgroundImage={getLocalImage('GENERAL_TRAINING_GOAL')}
      testID={testIDs.noRaceCard}
      onPress={onPressAdd}
    />
  );
  const renderCard = ({ item: group, index }: ListRenderItemInfo<Group>) => (
    <>
      <RaceCard
        group={group}
        isPopular={!!found && popular.some(([{ id }]) => id === group[0].id)}
        index={index}
        onPress={onPressRaces}
      />
      {index + 1 === Math.min(ADD_RACE_AFTER, groups.length) && (
        // Made ahead, so that the first search only has to show it.
        <View style={!found && styles.hidden}>{addRace}</View>
      )}
    </>
  );

  return (
    <FlatList
      ref={list}
      data={groups}
      keyExtractor={byPlace}
      renderItem={renderCard}
      initialNumToRender={4}
      windowSize={isTyping ? DRAWN.typing : DRAWN.browsing}
      onScrollBeginDrag={Keyboard.dismiss}
      // Browsers report no drag.
      onTouchMove={Keyboard.dismiss}
      keyboardShouldPersistTaps="handled"
      automaticallyAdjustKeyboardInsets
      contentContainerStyle={{ paddingHorizontal: SPACING.s16, paddingBottom: bottom + SPACING.s16 }}
      ListEmptyComponent={addRace}
      ListHeaderComponent={
        found ? undefined : (
          <AppText type="titleSm" role="heading" style={styles.heading}>
            {popularTitle}
          </AppText>
        )
      }
    />
  );
}

/** So that a key press fills the cards that stand, instead of making new ones. */
const byPlace = (_: Group, index: number) => String(index);

const styles = StyleSheet.create({ heading: { marginBottom: SPACING.s12 }, hidden: { display: 'none' } });
