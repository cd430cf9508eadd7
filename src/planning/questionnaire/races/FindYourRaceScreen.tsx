import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { FlashList, type FlashListRef } from '@shopify/flash-list';
import { useDeferredValue, useEffect, useRef, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useGetMostPopularRacesQuery } from '@/api';
import { clock } from '@/platform/clock';
import { locale } from '@/platform/locale';
import { OnboardingTitle } from '@/running/questions/OnboardingTitle';
import { navigateTo } from '@/services/navigation';
import { ROUTE_CREATE_RACE, type ROUTE_FIND_YOUR_RACE, ROUTE_RACE_OVERVIEW, type RouteParams } from '@/services/routes';
import { strings } from '@/text';
import { COUNTRY_NAMES } from '@/text/constants/countries';
import { getFormattedCountryName } from '@/text/country';
import { AppScreen } from '@/ui/AppScreen';
import { AppText } from '@/ui/AppText';
import { AppTextInput } from '@/ui/AppTextInput';
import { getLocalImage } from '@/ui/localImages';
import { SPACING } from '@/ui/theme';

import { type ListedRace, NoRaceCard, RaceCard } from './cards';
import type { RaceGroup } from './raceIndex';
import { findYourRaceScreenTestIDs as testIDs } from './testIDs';
import { useSearchRaces } from './useSearchRaces';

type Group = RaceGroup<ListedRace>;
/** Without a group it is the card for adding a race. */
type Row = { group?: Group; position: number };

const SHORTEST_SEARCH = 2;
const ADD_RACE_AFTER = 2;

const stillToCome = (races: readonly (ListedRace | null)[] | null | undefined): Group[] =>
  (races ?? []).flatMap((race): Group[] => (race?.date && Date.parse(race.date) > clock.now() ? [[race]] : []));

function rowsOf(groups: readonly Group[], isSearching: boolean): Row[] {
  const rows: Row[] = groups.map((group, position) => ({ group, position }));
  if (isSearching || rows.length === 0) rows.splice(ADD_RACE_AFTER, 0, { position: -1 });
  return rows;
}

/** The popular races of the runner's country, and a search through all. */
export function FindYourRaceScreen({
  navigation,
  route: { params },
}: NativeStackScreenProps<RouteParams, typeof ROUTE_FIND_YOUR_RACE>) {
  const texts = strings.findYourRace;
  const { bottom } = useSafeAreaInsets();
  const countryCode = params?.countryCode || locale.region() || '';
  const country = COUNTRY_NAMES[countryCode];
  const { data } = useGetMostPopularRacesQuery({ variables: { countryCode }, fetchPolicy: 'cache-and-network' });
  const { getRaces } = useSearchRaces();
  const [hasTitle, setHasTitle] = useState(true);
  const [text, setText] = useState('');
  // The letter appears first, the list follows.
  const query = useDeferredValue(text);

  const isSearching = query.length >= SHORTEST_SEARCH;
  const popular = stillToCome(data?.getMostPopularRaces);
  const rows = rowsOf(isSearching ? getRaces(query) : popular, isSearching);

  const list = useRef<FlashListRef<Row>>(null);
  useEffect(() => {
    list.current?.scrollToOffset({ offset: 0, animated: false });
  }, [query]);

  const openRaces = (raceIds: string[]) => navigateTo(navigation, ROUTE_RACE_OVERVIEW, { raceIds });
  const renderRow = ({ item: { group, position } }: { item: Row }) =>
    group ? (
      <RaceCard
        group={group}
        isPopular={isSearching && popular.some(([{ id }]) => id === group[0].id)}
        index={position}
        onPress={openRaces}
      />
    ) : (
      <NoRaceCard
        text={texts.noRaceCard.text}
        backgroundImage={getLocalImage('GENERAL_TRAINING_GOAL')}
        testID={testIDs.noRaceCard}
        onPress={() => navigateTo(navigation, ROUTE_CREATE_RACE, { searchString: query })}
      />
    );

  return (
    <AppScreen testID={testIDs.screen}>
      <View style={styles.top}>
        {hasTitle && <OnboardingTitle title={texts.title} subtitle={texts.subtitle} />}
        <AppTextInput
          testID={testIDs.searchInput}
          aria-label={texts.searchPlaceholder}
          placeholder={texts.searchPlaceholder}
          value={text}
          onChangeText={setText}
          onFocus={() => setHasTitle(false)}
          onBlur={() => setHasTitle(!text)}
          autoCorrect={false}
          autoCapitalize="none"
          clearButtonMode="always"
          returnKeyType="search"
        />
      </View>
      <FlashList
        ref={list}
        data={rows}
        keyExtractor={keyOfRow}
        getItemType={typeOfRow}
        renderItem={renderRow}
        drawDistance={DRAWN_AHEAD}
        maintainVisibleContentPosition={STAYS_AT_TOP}
        onScrollBeginDrag={Keyboard.dismiss}
        keyboardShouldPersistTaps="handled"
        automaticallyAdjustKeyboardInsets
        contentContainerStyle={{ paddingHorizontal: SPACING.s16, paddingBottom: bottom + SPACING.s16 }}
        ListHeaderComponent={
          isSearching ? null : (
            <AppText type="titleSm" role="heading" style={styles.heading}>
              {texts.popularRaces(country && getFormattedCountryName(countryCode, country))}
            </AppText>
          )
        }
      />
    </AppScreen>
  );
}

/** By place, so that each key press fills the same cards anew. */
const keyOfRow = ({ position }: Row) => String(position);
const typeOfRow = ({ group }: Row) => (group ? 'race' : 'add');
/** About one card: each that is drawn ahead is drawn anew with every letter. */
const DRAWN_AHEAD = 50;
const STAYS_AT_TOP = { disabled: true };

const styles = StyleSheet.create({
  top: { paddingHorizontal: SPACING.s16, paddingBottom: SPACING.s12 },
  heading: { marginBottom: SPACING.s12 },
});
