import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { FlashList, type FlashListRef } from '@shopify/flash-list';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import {
  type CommunityCommentWithReactionsFragment,
  CommunityPostWithReactionsAndCommentsFragmentDoc,
  CommunityPostWithReactionsFragmentDoc,
  useGetCommunityPostWithCommentsQuery,
} from '@/api';
import { CommunityContentType } from '@/api/enums';
import { useNextPage } from '@/services/hooks/useNextPage';
import { logger } from '@/services/logger';
import type { ROUTE_COMMUNITY_POST, RouteParams } from '@/services/routes';
import { CommunityErrorType } from '@/text/constants/community';
import { community } from '@/text/table/community';
import { AppRefreshControl } from '@/ui/AppRefreshControl';
import { AppScreen } from '@/ui/AppScreen';
import { AppText } from '@/ui/AppText';
import { Icon } from '@/ui/Icon';
import { SPACING, useThemeColors } from '@/ui/theme';
import { Toast } from '@/ui/Toast';

import { Comment } from '../comments/Comment';
import { useCommentFocus } from '../comments/useCommentFocus';
import { communityKeyExtractor } from '../communityKeyExtractor';
import { CommunityErrorScreenContent } from '../content/CommunityErrorScreenContent';
import { SKELETONS } from '../content/skeletonItems';
import { SkeletonComment } from '../content/skeletons';
import { useCardInStep } from '../content/useCardInStep';
import { useFragmentFallback } from '../content/useFragmentFallback';
import { CommentReplyInput } from '../editor/CommentReplyInput';
import { PostPreview } from './PostPreview';

type Row = { id: string } | CommunityCommentWithReactionsFragment;

const PAGE_SIZE = 20;
const LOADS_AHEAD = 1.5;
const NO_ANSWER = 'Network request failed';

function tellOfFailure(error: { message: string }) {
  logger.error('CommunityPostScreen.useGetCommunityPostWithCommentsQuery: Error fetching community post', error);
  if (error.message === NO_ANSWER) Toast.show({ type: 'error', text1: community.errors.post });
}

/** A post in full, with what others say to it. */
export function CommunityPostScreen({ route }: NativeStackScreenProps<RouteParams, typeof ROUTE_COMMUNITY_POST>) {
  const { postId } = route.params;
  const list = useRef<FlashListRef<Row>>(null);
  const [isRefreshing, setIsRefreshing] = useState(false);
  const { data, loading, error, refetch, fetchMore } = useGetCommunityPostWithCommentsQuery({
    variables: { postId, commentsPagination: { limit: PAGE_SIZE } },
    fetchPolicy: 'cache-and-network',
    onError: tellOfFailure,
  });
  const answer = data?.getCommunityPostById;
  useCardInStep(CommunityContentType.Post, postId, answer, { loading, error });
  const stored = useFragmentFallback({
    fragment: CommunityPostWithReactionsAndCommentsFragmentDoc,
    fragmentName: 'CommunityPostWithReactionsAndComments',
    id: postId,
    data: answer,
  });
  const known = useFragmentFallback({
    fragment: CommunityPostWithReactionsFragmentDoc,
    fragmentName: 'CommunityPostWithReactions',
    id: postId,
    data: stored,
  });
  // The server knows best whether there is still such a post.
  const post = answer === null ? undefined : known;
  const comments = post && 'comments' in post ? post.comments?.comments : undefined;
  const paging = useNextPage(answer?.comments?.nextCursor, (cursor) =>
    fetchMore({ variables: { postId, commentsPagination: { limit: PAGE_SIZE, cursor } } }),
  );
  const showNewest = useCommentFocus(list, route);

  const refresh = () => {
    setIsRefreshing(true);
    const end = () => setIsRefreshing(false);
    refetch().then(end, end);
  };

  if (!post && !loading) {
    const isOffline = error?.message === NO_ANSWER;
    return (
      <AppScreen>
        <CommunityErrorScreenContent
          type={isOffline ? CommunityErrorType.PostNetworkError : CommunityErrorType.PostNotFound}
        />
      </AppScreen>
    );
  }
  return (
    <AppScreen>
      <CommentReplyInput
        // A link may lead the open screen to another post, for which nothing is written yet.
        key={postId}
        contentId={postId}
        contentType={CommunityContentType.Post}
        author={post?.author}
        onSent={showNewest}
      >
        <FlashList<Row>
          ref={list}
          data={comments ?? SKELETONS}
          keyExtractor={communityKeyExtractor}
          renderItem={({ item }) => ('reactions' in item ? <Comment comment={item} /> : <SkeletonComment />)}
          showsVerticalScrollIndicator={false}
          maintainVisibleContentPosition={STAYS_AT_TOP}
          {...paging}
          onEndReachedThreshold={LOADS_AHEAD}
          refreshControl={<AppRefreshControl refreshing={isRefreshing} onRefresh={refresh} />}
          ListHeaderComponent={post && <PostPreview post={post} shouldShowSpaceDetails isSinglePost />}
          ListEmptyComponent={<NoComments />}
        />
      </CommentReplyInput>
    </AppScreen>
  );
}

const STAYS_AT_TOP = { disabled: true };

function NoComments() {
  const { shuttleGrey, burntSienna } = useThemeColors();
  return (
    <View style={styles.empty}>
      <View aria-hidden style={styles.picture}>
        <Icon name="comments" size={SPACING.s96} color={burntSienna} />
      </View>
      <AppText type="bodyXs" color={shuttleGrey.text}>
        {community.postDetailScreen.noCommentsSubTitle}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  empty: { alignItems: 'center', gap: SPACING.s12, marginVertical: SPACING.s24 },
  picture: { marginVertical: SPACING.s8 },
});
