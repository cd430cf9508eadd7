import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { startTransition, useRef, useState } from 'react';
import { type ListRenderItemInfo, StyleSheet, type TextInputInstance, View } from 'react-native';

import { useGetMostPopularRacesQuery } from '@/api';
import { CommunitySpaceType } from '@/api/enums';
import { locale } from '@/platform/locale';
import { useHasRendered } from '@/services/hooks/useHasRendered';
import type { ROUTE_COMMUNITY_SPACES, RouteParams } from '@/services/routes';
import { community } from '@/text/table/community';
import { AppScreen } from '@/ui/AppScreen';
import { AppText } from '@/ui/AppText';
import { AppTextInput } from '@/ui/AppTextInput';
import { LoadedContent } from '@/ui/LoadedContent';
import { SearchResults, useMostResults } from '@/ui/SearchResults';
import { makeStyles, SPACING } from '@/ui/theme';

import { ExploreSpaceRow } from './ExploreSpaceRow';
import { type ListedSpace, useSearchSpaces } from './useSearchSpaces';

const texts = community.spacesScreen;
const { spaceTitles } = community.exploreSpacesScreen;

const TITLES: Record<CommunitySpaceType, string> = {
  RACE: spaceTitles.races,
  AMBASSADOR: spaceTitles.ambassador,
  GENERAL: spaceTitles.general,
  LOCATION: spaceTitles.location,
};

const SHORTEST_SEARCH = 2;
/** As many as a phone shows at once. */
const FIRST_CARDS = 6;

/** All spaces of one type, found by name or city. */
export function CommunitySpacesScreen({
  route: { params },
}: NativeStackScreenProps<RouteParams, typeof ROUTE_COMMUNITY_SPACES>) {
  const styles = useStyles();
  const type = params?.spaceType ?? CommunitySpaceType.Race;
  const { allResults, loading, getSpaces, refetch } = useSearchSpaces(type);
  const popularNames = usePopularRaceNames();
  const field = useRef<TextInputInstance>(null);
  const [query, setQuery] = useState('');
  const [isTyping, setIsTyping] = useState(false);

  // The field keeps its own text, so a letter shows before anything is searched or drawn.
  const search = (typed: string) => startTransition(() => setQuery(typed));
  const clear = () => {
    field.current?.clear();
    field.current?.blur();
    search('');
  };

  return (
    <AppScreen>
      <View style={styles.top}>
        <AppTextInput
          isCompact
          textInputRef={field}
          testID="space-search"
          placeholder={`${texts.search.searchPlaceholder} ${TITLES[type]}`}
          onChangeText={search}
          onFocus={() => startTransition(() => setIsTyping(true))}
          onBlur={() => setIsTyping(false)}
          clearInputPressed={clear}
          autoCorrect={false}
          autoCapitalize="none"
          returnKeyType="search"
          style={styles.field}
        />
      </View>
      <LoadedContent data={allResults} loading={loading} onPressRefresh={refetch}>
        {(all) => (
          <SpaceList all={all} getSpaces={getSpaces} popularNames={popularNames} query={query} isTyping={isTyping} />
        )}
      </LoadedContent>
    </AppScreen>
  );
}

function usePopularRaceNames(): ReadonlySet<string> {
  const { data } = useGetMostPopularRacesQuery({
    variables: { countryCode: locale.region() ?? '' },
    fetchPolicy: 'cache-and-network',
  });
  return new Set(data?.getMostPopularRaces?.flatMap((race) => race?.name ?? []));
}

interface SpaceListProps {
  all: ListedSpace[];
  getSpaces: (query: string, most: number) => ListedSpace[];
  popularNames: ReadonlySet<string>;
  /** Without one the popular spaces are listed. */
  query: string;
  isTyping: boolean;
}

function SpaceList({ all, getSpaces, popularNames, query, isTyping }: SpaceListProps) {
  const styles = useStyles();
  const popular = all.filter(({ name }) => name && popularNames.has(name));
  const isSearch = query.length >= SHORTEST_SEARCH;
  const { most, findMore } = useMostResults(query);
  const found = isSearch ? getSpaces(query, most) : undefined;
  // Made out of sight while the keyboard comes up, so that the first search only has to fill them.
  const spare = isTyping && popular.length === 0 ? all.slice(0, FIRST_CARDS) : popular;
  return (
    <SearchResults
      query={query}
      isTyping={isTyping}
      margin={SPACING.s8}
      isHidden={!found && (!!query || popular.length === 0)}
      data={found ?? spare}
      renderItem={renderSpace}
      initialNumToRender={FIRST_CARDS}
      onEndReached={found?.length === most ? findMore : undefined}
      showsVerticalScrollIndicator={false}
      header={
        !query && popular.length > 0 ? (
          <AppText type="titleSm" role="heading" style={styles.title}>
            {texts.popularNearYou}
          </AppText>
        ) : undefined
      }
      ListEmptyComponent={isSearch ? <NothingFound key={query} /> : undefined}
    />
  );
}

const renderSpace = ({ item }: ListRenderItemInfo<ListedSpace>) => <ExploreSpaceRow space={item} />;

const TYPING_MS = 500;

/** Not while the runner is still typing. */
function NothingFound() {
  const styles = useStyles();
  if (!useHasRendered(TYPING_MS)) return null;
  return (
    <AppText type="bodyMd" textAlign="center" style={styles.nothing}>
      {texts.noSearchResults}
    </AppText>
  );
}

const useStyles = makeStyles((colors) => ({
  top: {
    marginBottom: SPACING.s8,
    padding: SPACING.s16,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: colors.porcelain.border,
  },
  field: { height: SPACING.s40, paddingTop: 0, paddingBottom: 0 },
  title: { margin: SPACING.s8 },
  nothing: { padding: SPACING.s16 },
}));
