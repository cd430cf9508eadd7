import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { startTransition, useEffect, useRef, useState } from 'react';
import { FlatList, Keyboard, type ListRenderItemInfo, StyleSheet, type TextInputInstance, View } from 'react-native';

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
import { makeStyles, SPACING } from '@/ui/theme';
import { useBottomInset } from '@/ui/useBottomInset';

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
          clearInputPressed={clear}
          autoCorrect={false}
          autoCapitalize="none"
          returnKeyType="search"
          style={styles.field}
        />
      </View>
      <LoadedContent data={allResults} loading={loading} onPressRefresh={refetch}>
        {(all) =>
          query === '' ? (
            <SpaceList title={texts.popularNearYou} spaces={all.filter(({ name }) => name && popularNames.has(name))} />
          ) : (
            <SpaceList query={query} spaces={query.length < SHORTEST_SEARCH ? [] : getSpaces(query)} />
          )
        }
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
  spaces: ListedSpace[];
  title?: string;
  query?: string;
}

/** Like the list of races, it fills the cards that stand when a key is pressed, instead of making new ones. */
function SpaceList({ spaces, title, query = '' }: SpaceListProps) {
  const styles = useStyles();
  const bottom = useBottomInset();
  const list = useRef<FlatList<ListedSpace>>(null);
  useEffect(() => {
    list.current?.scrollToOffset({ offset: 0, animated: false });
  }, [query]);

  return (
    <FlatList
      ref={list}
      data={spaces}
      keyExtractor={byPlace}
      renderItem={renderSpace}
      initialNumToRender={6}
      windowSize={query ? 1 : 7}
      showsVerticalScrollIndicator={false}
      onScrollBeginDrag={Keyboard.dismiss}
      // Browsers report no drag.
      onTouchMove={Keyboard.dismiss}
      keyboardShouldPersistTaps="handled"
      automaticallyAdjustKeyboardInsets
      contentContainerStyle={{ paddingHorizontal: SPACING.s8, paddingBottom: bottom + SPACING.s16 }}
      ListHeaderComponent={
        title && spaces.length > 0 ? (
          <AppText type="titleSm" role="heading" style={styles.title}>
            {title}
          </AppText>
        ) : undefined
      }
      ListEmptyComponent={query.length < SHORTEST_SEARCH ? undefined : <NothingFound key={query} />}
    />
  );
}

const byPlace = (_: ListedSpace, index: number) => String(index);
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
