/*
 * Draws one list from two sources: the matches when there is a query, the popular races when there
 * is none. The card for adding a race follows the second group, or the last one of a shorter list,
 * and stands alone when there are no groups. Searches are limited to `most` groups, and reaching
 * the end asks for more as long as that limit was filled.
 */
import { type ListRenderItemInfo, StyleSheet, View } from 'react-native';

import { strings } from '@/text';
import { AppText } from '@/ui/AppText';
import { getLocalImage } from '@/ui/localImages';
import { SearchResults, useMostResults } from '@/ui/SearchResults';
import { SPACING } from '@/ui/theme';

import { type ListedRace, NoRaceCard, RaceCard } from './cards';
import type { RaceGroup } from './raceIndex';
import { findYourRaceScreenTestIDs as testIDs } from './testIDs';

type Group = RaceGroup<ListedRace>;

interface RaceListProps {
  /** Without one the popular races are listed. */
  query: string;
  /**
   * `most` is an upper limit. A result of exactly that length is taken as a sign that there may be
   * more; a shorter one ends the paging.
   */
  getRaces: (query: string, most: number) => Group[];
  popular: Group[];
  popularTitle: string;
  isTyping: boolean;
  onPressRaces: (raceIds: string[]) => void;
  onPressAdd: () => void;
}

/**
 * With five groups the card follows the second, as min(2, 5) is 2; with a single group it follows
 * that one. With none, `renderCard` doesn't run and `ListEmptyComponent` shows the card instead.
 */
const ADD_RACE_AFTER = 2;

export function RaceList({
  query,
  getRaces,
  popular,
  popularTitle,
  isTyping,
  onPressRaces,
  onPressAdd,
}: RaceListProps) {
  const { most, findMore } = useMostResults(query);
  // Undefined means no search, an empty array a search without matches. The difference matters for
  // `??` below: a search that finds nothing must not bring back the popular races.
  const found = query ? getRaces(query, most) : undefined;
  const groups = found ?? popular;

  const addRace = (
    <NoRaceCard
      text={strings.findYourRace.noRaceCard.text}
      backgroundImage={getLocalImage('GENERAL_TRAINING_GOAL')}
      testID={testIDs.noRaceCard}
      onPress={onPressAdd}
    />
  );
  // The popular mark is given in search results only, since without a search the heading already
  // says it. Groups are matched by the id of their first race.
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
    <SearchResults
      query={query}
      isTyping={isTyping}
      margin={SPACING.s16}
      data={groups}
      renderItem={renderCard}
      initialNumToRender={4}
      onEndReached={found?.length === most ? findMore : undefined}
      ListEmptyComponent={addRace}
      header={
        found ? undefined : (
          <AppText type="titleSm" role="heading" style={styles.heading}>
            {popularTitle}
          </AppText>
        )
      }
    />
  );
}

const styles = StyleSheet.create({ heading: { marginBottom: SPACING.s12 }, hidden: { display: 'none' } });
