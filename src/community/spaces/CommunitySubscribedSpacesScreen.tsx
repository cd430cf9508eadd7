import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { FlashList } from '@shopify/flash-list';
import { View } from 'react-native';

import { type SubscribedCommunitySpaceFragment, useGetSubscribedSpacesQuery } from '@/api';
import { useNextPage } from '@/services/hooks/useNextPage';
import { navigateTo } from '@/services/navigation';
import {
  ROUTE_COMMUNITY_EXPLORE_SPACES,
  ROUTE_COMMUNITY_SPACE,
  type ROUTE_COMMUNITY_SUBSCRIBED_SPACES,
  type RouteParams,
} from '@/services/routes';
import { CommunityErrorType } from '@/text/constants/community';
import { community } from '@/text/table/community';
import { AppButton } from '@/ui/AppButton';
import { AppScreen } from '@/ui/AppScreen';
import { AppText } from '@/ui/AppText';
import { AppTouchable } from '@/ui/AppTouchable';
import { Center } from '@/ui/Center';
import { Icon } from '@/ui/Icon';
import { LoadingDots } from '@/ui/LoadingDots';
import { SkiaShadow } from '@/ui/SkiaShadow';
import { makeStyles, SPACING, Themes, useThemeColors } from '@/ui/theme';
import { useBottomInset } from '@/ui/useBottomInset';

import { communityKeyExtractor } from '../communityKeyExtractor';
import { CommunityErrorScreenContent } from '../content/CommunityErrorScreenContent';
import { SpaceIcon } from '../content/SpaceIcon';

const PAGE_SIZE = 10;

/** The spaces that the runner has joined. */
export function CommunitySubscribedSpacesScreen({
  navigation,
}: NativeStackScreenProps<RouteParams, typeof ROUTE_COMMUNITY_SUBSCRIBED_SPACES>) {
  const styles = useStyles();
  const bottom = useBottomInset();
  const { data, loading, error, fetchMore } = useGetSubscribedSpacesQuery({
    variables: { pagination: { limit: PAGE_SIZE, offset: 0 } },
    fetchPolicy: 'cache-and-network',
  });
  const list = data?.getSubscribedSpaces;
  const spaces = list?.spaces ?? [];

  const paging = useNextPage(list?.hasMore && spaces.length, (offset) =>
    fetchMore({ variables: { pagination: { limit: PAGE_SIZE, offset } } }),
  );

  if (!data) {
    return (
      <AppScreen>
        <Center>
          {loading ? (
            <LoadingDots />
          ) : (
            error && <CommunityErrorScreenContent type={CommunityErrorType.SpacesNetworkError} />
          )}
        </Center>
      </AppScreen>
    );
  }
  return (
    <AppScreen>
      <FlashList
        data={spaces}
        keyExtractor={communityKeyExtractor}
        renderItem={({ item }) => (
          <SubscribedSpaceRow
            space={item}
            onPress={() => navigateTo(navigation, ROUTE_COMMUNITY_SPACE, { spaceId: item.id })}
          />
        )}
        {...paging}
        onEndReachedThreshold={0.5}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={{ padding: SPACING.s8, paddingBottom: bottom + SPACING.s16 }}
        ListFooterComponent={
          <View style={styles.footer}>
            {list?.hasMore && <LoadingDots style={styles.dots} />}
            <AppButton
              size="large"
              onPress={() => navigateTo(navigation, ROUTE_COMMUNITY_EXPLORE_SPACES)}
              style={styles.explore}
            >
              {community.subscribedSpacesScreen.exploreOtherSpacesButton}
            </AppButton>
          </View>
        }
      />
    </AppScreen>
  );
}

interface SubscribedSpaceRowProps {
  space: SubscribedCommunitySpaceFragment;
  onPress: () => void;
}

function SubscribedSpaceRow({ space, onPress }: SubscribedSpaceRowProps) {
  const styles = useStyles();
  const { newGrey } = useThemeColors();
  const { name, iconUri, type, followingStatus } = space;
  return (
    <SkiaShadow type="card" canvasRadius={SPACING.s12}>
      <AppTouchable onPress={onPress} style={styles.row}>
        <View style={styles.icon}>
          <SpaceIcon iconUri={iconUri} spaceType={type} spaceName={name} width={SPACING.s48} height={SPACING.s48} />
        </View>
        <AppText type="bodySmBold" numberOfLines={2} style={styles.name}>
          {name}
        </AppText>
        {followingStatus?.isPinned && <Icon name="pushPin" size={SPACING.s20} color={newGrey} />}
      </AppTouchable>
    </SkiaShadow>
  );
}

const useStyles = makeStyles((colors, theme) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACING.s12,
    padding: SPACING.s12,
    borderRadius: SPACING.s12,
    borderWidth: theme === Themes.dark ? 0.5 : 0,
    borderColor: colors.darkGrey,
    backgroundColor: colors.whiteBackground,
  },
  icon: {
    borderWidth: 1,
    borderColor: colors.porcelain.border,
    borderRadius: SPACING.s12,
    overflow: 'hidden',
  },
  name: { flex: 1, minWidth: 0 },
  footer: { padding: SPACING.s8, gap: SPACING.s16 },
  dots: { alignSelf: 'center' },
  explore: { height: SPACING.s48 },
}));
