/*
 * Offers the popular races of a country until the runner searches, then the matches, and leads on
 * to a race's page or to the form for entering one. The search field is uncontrolled: what is
 * typed goes into a ref at once and into the `query` state in a transition. `RaceList` receives
 * both the query and the popular races and decides which to show. The country comes from the route
 * or else from the device.
 */
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { startTransition, useRef, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';

import { useGetMostPopularRacesQuery } from '@/api';
import { clock } from '@/platform/clock';
import { locale } from '@/platform/locale';
import { OnboardingTitle } from '@/running/questions/OnboardingTitle';
import { useAnswer } from '@/running/questions/useAnswer';
import { navigateToTarget } from '@/services/navigation';
import {
  ROUTE_CREATE_RACE,
  type ROUTE_FIND_YOUR_RACE,
  ROUTE_RACE_OVERVIEW,
  type RouteParams,
  type RouteTarget,
} from '@/services/routes';
import { strings } from '@/text';
import { COUNTRY_NAMES } from '@/text/constants/countries';
import { getFormattedCountryName } from '@/text/country';
import { AppScreen } from '@/ui/AppScreen';
import { AppTextInput } from '@/ui/AppTextInput';
import { SPACING } from '@/ui/theme';

import type { ListedRace } from './cards';
import type { RaceGroup } from './raceIndex';
import { RaceList } from './RaceList';
import { findYourRaceScreenTestIDs as testIDs } from './testIDs';
import { useSearchRaces } from './useSearchRaces';

/**
 * Shorter texts count as no search: "N" keeps the popular races on the screen, "NY" looks for
 * matches.
 */
const SHORTEST_SEARCH = 2;

/**
 * Drops the empty entries, the undated races and those whose time has passed; an unreadable date
 * parses to NaN, which is never greater than now. Each remaining race is wrapped as a group of
 * one, since the list draws groups. A date that is a bare ISO day parses as midnight UTC, so such
 * a race leaves the list once that day has begun in UTC.
 */
const stillToCome = (races: readonly (ListedRace | null)[] | null | undefined) =>
  (races ?? []).flatMap((race): RaceGroup<ListedRace>[] =>
    race?.date && Date.parse(race.date) > clock.now() ? [[race]] : [],
  );

/** The popular races of the runner's country, and a search through all. */
export function FindYourRaceScreen({
  navigation,
  route: { params },
}: NativeStackScreenProps<RouteParams, typeof ROUTE_FIND_YOUR_RACE>) {
  const texts = strings.findYourRace;
  // With `||` instead of `??`, an empty country code in the route also falls back to the device's
  // region.
  const countryCode = params?.countryCode || locale.region() || '';
  const country = COUNTRY_NAMES[countryCode];
  // A cached list is shown at once and replaced when the network answers.
  const { data } = useGetMostPopularRacesQuery({
    variables: { countryCode },
    fetchPolicy: 'cache-and-network',
  });
  const { getRaces } = useSearchRaces();
  const [isTyping, setIsTyping] = useState(false);
  const [query, setQuery] = useAnswer('raceSearch', '');
  // The text of the first render, for the field's `defaultValue`. It must not follow `query`,
  // which turns empty while a single letter is in the field.
  const [earlier] = useState(query);
  // A restored search starts without the title, just as the screen looks when a search has been
  // typed and the field left.
  const [hasTitle, setHasTitle] = useState(!earlier);

  // The field keeps its own text, so a letter shows before anything is searched or drawn.
  const text = useRef(earlier);
  // The ref is written outside the transition, so `setEditing` and the button for adding a race
  // read the full text even while the list is still catching up. The transition lets React
  // interrupt drawing the results when the next letter arrives.
  const search = (typed: string) => {
    text.current = typed;
    startTransition(() => setQuery(typed.length >= SHORTEST_SEARCH ? typed : ''));
  };
  // The title returns only when the field is left empty. The ref is asked and not `query`, because
  // after one letter `query` is still empty though the field isn't.
  const setEditing = (isEditing: boolean) => {
    setIsTyping(isEditing);
    setHasTitle(!isEditing && !text.current);
  };
  const open = (target: RouteTarget) => {
    Keyboard.dismiss();
    navigateToTarget(navigation, target);
  };

  return (
    <AppScreen testID={testIDs.screen}>
      <View style={styles.top}>
        {hasTitle && <OnboardingTitle title={texts.title} subtitle={texts.subtitle} />}
        <AppTextInput
          testID={testIDs.searchInput}
          placeholder={texts.searchPlaceholder}
          defaultValue={earlier}
          onChangeText={search}
          onFocus={() => setEditing(true)}
          onBlur={() => setEditing(false)}
          autoCorrect={false}
          autoCapitalize="none"
          clearButtonMode="always"
          returnKeyType="search"
        />
      </View>
      <RaceList
        query={query}
        getRaces={getRaces}
        isTyping={isTyping}
        popular={stillToCome(data?.getMostPopularRaces)}
        popularTitle={texts.popularRaces(country && getFormattedCountryName(countryCode, country))}
        onPressRaces={(raceIds) => open({ route: ROUTE_RACE_OVERVIEW, params: { raceIds } })}
        onPressAdd={() => open({ route: ROUTE_CREATE_RACE, params: { searchString: text.current } })}
      />
    </AppScreen>
  );
}

const styles = StyleSheet.create({ top: { paddingHorizontal: SPACING.s16, paddingBottom: SPACING.s12 } });
