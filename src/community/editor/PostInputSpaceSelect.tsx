import { BottomSheetFlatList, type BottomSheetModal } from '@gorhom/bottom-sheet';
import { useNavigation } from '@react-navigation/native';
import { type ReactNode, useEffect, useRef } from 'react';
import { Keyboard, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { CommunitySpaceFragmentDoc, type SubscribedCommunitySpaceFragment, useGetSubscribedSpacesQuery } from '@/api';
import { useNextPage } from '@/services/hooks/useNextPage';
import { logger } from '@/services/logger';
import { navigateTo } from '@/services/navigation';
import { ROUTE_COMMUNITY_EXPLORE_SPACES, ROUTE_COMMUNITY_STACK } from '@/services/routes';
import { CommunityErrorType } from '@/text/constants/community';
import { community } from '@/text/table/community';
import { AppBottomSheetModal } from '@/ui/AppBottomSheetModal';
import { AppButton } from '@/ui/AppButton';
import { AppText } from '@/ui/AppText';
import { AppTouchable } from '@/ui/AppTouchable';
import { Icon } from '@/ui/Icon';
import { CIRCLE_BORDER_RADIUS, HIT_SLOP, makeStyles, SPACING, useThemeColors } from '@/ui/theme';

import { communityKeyExtractor } from '../communityKeyExtractor';
import { SpaceIcon } from '../content/SpaceIcon';
import { useFragmentFallback } from '../content/useFragmentFallback';
import { useCreatePostControllerSelector } from '../CreatePostControllerProvider';
import { formatSpaceMemberCounts } from '../spaces/formatSpaceMemberCounts';
import { postInputTestIDs } from './testIDs';
import { useContentForm } from './useContentForm';

const { errorScreenContent } = community.errors;
const PAGE_SIZE = 10;
const DEFAULT_SPACE = 'General';

/** Where a post goes. Only a post that was begun outside a space's own screen leaves the choice. */
export function PostInputSpaceSelect({ isShareYourRunPost = false }: { isShareYourRunPost?: boolean }) {
  const spaceId = useContentForm(({ values }) => values.spaceId);
  const isInSpace = useCreatePostControllerSelector((controller) => controller.communityFeedScreenType === 'space');
  const space = useFragmentFallback({
    fragment: CommunitySpaceFragmentDoc,
    fragmentName: 'CommunitySpace',
    id: spaceId,
    data: null,
  });
  if (isInSpace && !isShareYourRunPost) return <SpacePill name={space?.name} />;
  return <SpaceChoice spaceId={spaceId} name={space?.name} isShareYourRunPost={isShareYourRunPost} />;
}

interface SpaceChoiceProps {
  spaceId: string;
  name: string | null | undefined;
  isShareYourRunPost: boolean;
}

function SpaceChoice({ spaceId, name, isShareYourRunPost }: SpaceChoiceProps) {
  const styles = useStyles();
  const { white } = useThemeColors();
  const { bottom } = useSafeAreaInsets();
  const change = useContentForm((form) => form.change);
  const isSending = useContentForm((form) => form.isSending);
  const navigation = useNavigation();
  const sheet = useRef<BottomSheetModal>(null);
  const { data, loading, error, fetchMore, refetch } = useGetSubscribedSpacesQuery({
    // Without the flag it is the list of "My Spaces", which the cache often has.
    variables: { pagination: { limit: PAGE_SIZE, offset: 0 }, isShareYourRunPost: isShareYourRunPost || undefined },
    fetchPolicy: 'cache-and-network',
  });
  const spaces = data?.getSubscribedSpaces?.spaces ?? [];
  const hasMore = data?.getSubscribedSpaces?.hasMore;

  const defaultId = isShareYourRunPost ? undefined : spaces.find((space) => space.name === DEFAULT_SPACE)?.id;
  useEffect(() => {
    if (!spaceId && defaultId) change({ spaceId: defaultId });
  }, [spaceId, defaultId, change]);

  const paging = useNextPage(hasMore && spaces.length, (offset) =>
    fetchMore({ variables: { pagination: { limit: PAGE_SIZE, offset } } }),
  );
  const retry = () => {
    if (error) refetch().catch((failure: unknown) => logger.info('Still no subscribed spaces', failure));
  };
  const open = () => {
    Keyboard.dismiss();
    retry();
    sheet.current?.present();
  };
  const choose = (id: string) => {
    change({ spaceId: id });
    sheet.current?.close();
  };
  /** Over the editor, which the runner comes back to. */
  const explore = () => {
    sheet.current?.close();
    navigateTo(navigation, ROUTE_COMMUNITY_STACK, { screen: ROUTE_COMMUNITY_EXPLORE_SPACES });
  };
  const title = community.createPost.spaceSelectTitle;

  return (
    <>
      <AppTouchable
        disabled={isSending || (loading && spaces.length === 0)}
        hitSlop={HIT_SLOP.s8}
        onPress={open}
        testID={postInputTestIDs.spaceSelector}
        style={styles.pressable}
      >
        <SpacePill name={name ?? community.createPost.spacePlaceholder}>
          <Icon name="chevronDown" size={SPACING.s12} color={white} />
        </SpacePill>
      </AppTouchable>
      <AppBottomSheetModal
        ref={sheet}
        aria-label={title}
        snapPoints={SNAP_POINTS}
        enableDynamicSizing={false}
        handleComponent={null}
      >
        <BottomSheetFlatList
          role="radiogroup"
          aria-label={title}
          data={spaces}
          keyExtractor={communityKeyExtractor}
          renderItem={({ item }: { item: SubscribedCommunitySpaceFragment }) => (
            <SpaceOption space={item} isChosen={item.id === spaceId} onPress={() => choose(item.id)} />
          )}
          ListHeaderComponent={
            <AppText type="titleMd" role="heading" textAlign="center" style={styles.title}>
              {title}
            </AppText>
          }
          ListEmptyComponent={
            error ? (
              <AppText textAlign="center">{errorScreenContent.heading(CommunityErrorType.SpacesNetworkError)}</AppText>
            ) : (
              <View style={styles.noSpaces}>
                <AppText textAlign="center">{community.createPost.noSpaces}</AppText>
                <AppButton onPress={explore}>{community.feedScreen.exploreSpacesButton}</AppButton>
              </View>
            )
          }
          {...paging}
          onEndReachedThreshold={0.5}
          contentContainerStyle={{ paddingBottom: bottom + SPACING.s16 }}
        />
      </AppBottomSheetModal>
    </>
  );
}

function SpacePill({ name, children }: { name?: string | null; children?: ReactNode }) {
  const styles = useStyles();
  const { white } = useThemeColors();
  if (!name) return null;
  return (
    <View style={styles.pill}>
      <AppText type="buttonXs" color={white} textTransform="uppercase" numberOfLines={1} style={styles.pillText}>
        {name}
      </AppText>
      {children}
    </View>
  );
}

interface SpaceOptionProps {
  space: SubscribedCommunitySpaceFragment;
  isChosen: boolean;
  onPress: () => void;
}

function SpaceOption({ space, isChosen, onPress }: SpaceOptionProps) {
  const styles = useStyles();
  const { burntSienna, shuttleGrey } = useThemeColors();
  const { id, name, iconUri, type, membersCount } = space;
  return (
    <AppTouchable
      role="radio"
      aria-checked={isChosen}
      onPress={onPress}
      testID={postInputTestIDs.spaceOptionItem}
      style={styles.option}
    >
      <View style={styles.icon}>
        <SpaceIcon iconUri={iconUri} spaceType={type} spaceName={name} width={SPACING.s48} height={SPACING.s48} />
      </View>
      <View style={styles.texts}>
        <AppText type="bodySmBold">{name}</AppText>
        <AppText type="bodyXs" color={shuttleGrey.text}>
          {community.createPost.spaceSelectMembers(formatSpaceMemberCounts(id, membersCount ?? 0))}
        </AppText>
      </View>
      {isChosen && <Icon name="check" size={SPACING.s20} color={burntSienna} />}
    </AppTouchable>
  );
}

const SNAP_POINTS = ['70%'];

const useStyles = makeStyles((colors) => ({
  pressable: { alignSelf: 'flex-start', borderRadius: CIRCLE_BORDER_RADIUS, maxWidth: '100%' },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    maxWidth: '100%',
    gap: SPACING.s4,
    paddingVertical: SPACING.s6,
    paddingHorizontal: SPACING.s12,
    borderRadius: CIRCLE_BORDER_RADIUS,
    backgroundColor: colors.burntSienna,
  },
  pillText: { flexShrink: 1 },
  title: { marginVertical: SPACING.s16 },
  noSpaces: { gap: SPACING.s24, paddingHorizontal: SPACING.s16 },
  option: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACING.s12,
    paddingVertical: SPACING.s8,
    paddingHorizontal: SPACING.s16,
  },
  icon: { width: SPACING.s48, height: SPACING.s48, borderRadius: SPACING.s12, overflow: 'hidden' },
  texts: { flex: 1 },
}));
