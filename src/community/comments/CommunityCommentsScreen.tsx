import { NetworkStatus } from '@apollo/client';
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { FlashList, type FlashListRef } from '@shopify/flash-list';
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import {
  CommunityCommentWithReactionsAndRepliesFragmentDoc,
  type CommunityCommentWithReactionsFragment,
  CommunityCommentWithReactionsFragmentDoc,
  useGetCommunityCommentWithReactionsAndRepliesQuery,
} from '@/api';
import { CommunityContentType } from '@/api/enums';
import { useNextPage } from '@/services/hooks/useNextPage';
import { logger } from '@/services/logger';
import type { ROUTE_COMMUNITY_COMMENT, RouteParams } from '@/services/routes';
import { CommunityErrorType } from '@/text/constants/community';
import { community } from '@/text/table/community';
import { AppRefreshControl } from '@/ui/AppRefreshControl';
import { AppScreen } from '@/ui/AppScreen';
import { AppText } from '@/ui/AppText';
import { LoadFailed } from '@/ui/LoadedContent';
import { SkiaShadow } from '@/ui/SkiaShadow';
import { SPACING } from '@/ui/theme';
import { Toast } from '@/ui/Toast';

import { communityKeyExtractor } from '../communityKeyExtractor';
import { CommunityErrorScreenContent } from '../content/CommunityErrorScreenContent';
import { SKELETONS } from '../content/skeletonItems';
import { SkeletonComment } from '../content/skeletons';
import { useCardInStep } from '../content/useCardInStep';
import { useFragmentFallback } from '../content/useFragmentFallback';
import { CommentReplyInput } from '../editor/CommentReplyInput';
import { Comment } from './Comment';
import { useCommentFocus } from './useCommentFocus';

type Row = { id: string } | CommunityCommentWithReactionsFragment;

const PAGE_SIZE = 20;
const LOADS_AHEAD = 1.5;
const ROOM_AROUND = { top: SPACING.s8, right: 0, bottom: 0, left: 0 };
const { noCommentsTitle, noCommentsSubTitle } = community.commentScreen;

function tellOfFailure(error: unknown) {
  logger.error(
    'CommunityCommentsScreen.useGetCommunityCommentWithReactionsAndRepliesQuery: Error fetching community comment',
    error,
  );
  Toast.show({ type: 'error', text1: community.errors.comment });
}

/** A comment with the replies to it. */
export function CommunityCommentsScreen({
  route,
}: NativeStackScreenProps<RouteParams, typeof ROUTE_COMMUNITY_COMMENT>) {
  const { commentId } = route.params;
  const list = useRef<FlashListRef<Row>>(null);
  const { data, loading, networkStatus, error, refetch, fetchMore } =
    useGetCommunityCommentWithReactionsAndRepliesQuery({
      variables: { commentId, repliesPagination: { limit: PAGE_SIZE } },
      fetchPolicy: 'cache-and-network',
      notifyOnNetworkStatusChange: true,
      onError: tellOfFailure,
    });
  const answer = data?.getCommunityCommentById;
  useCardInStep(CommunityContentType.Comment, commentId, answer, { loading, error });
  const stored = useFragmentFallback({
    fragment: CommunityCommentWithReactionsAndRepliesFragmentDoc,
    fragmentName: 'CommunityCommentWithReactionsAndReplies',
    id: commentId,
    data: answer,
  });
  const known = useFragmentFallback({
    fragment: CommunityCommentWithReactionsFragmentDoc,
    fragmentName: 'CommunityCommentWithReactions',
    id: commentId,
    data: stored,
  });
  // The server knows best whether there is still such a comment.
  const comment = answer === null ? undefined : known;
  const replies = comment && 'replies' in comment ? comment.replies?.comments : undefined;
  const paging = useNextPage(answer?.replies?.nextCursor, (cursor) =>
    fetchMore({ variables: { commentId, repliesPagination: { limit: PAGE_SIZE, cursor } } }),
  );
  const showNewest = useCommentFocus(list, route);
  const refresh = () => void refetch().catch(() => {});
  // An iPhone moves the list down for its indicator, also under somebody who reads on into the next page.
  const isRefreshing = loading && networkStatus !== NetworkStatus.fetchMore;

  if (answer === null && !loading) {
    return (
      <AppScreen>
        <CommunityErrorScreenContent type={CommunityErrorType.CommentNotFound} />
      </AppScreen>
    );
  }
  if (!comment && !loading) return <LoadFailed title={community.errors.comment} onPressRefresh={refresh} />;
  return (
    <AppScreen>
      <CommentReplyInput
        // A link may lead the open screen to another comment, for which nothing is written yet.
        key={commentId}
        contentId={commentId}
        contentType={CommunityContentType.Comment}
        author={comment?.author}
        onSent={showNewest}
      >
        <FlashList<Row>
          ref={list}
          data={replies ?? SKELETONS}
          keyExtractor={communityKeyExtractor}
          renderItem={({ item }) =>
            'reactions' in item ? <Comment comment={item} isReply /> : <SkeletonComment isReply />
          }
          showsVerticalScrollIndicator={false}
          maintainVisibleContentPosition={STAYS_AT_TOP}
          {...paging}
          onEndReachedThreshold={LOADS_AHEAD}
          refreshControl={<AppRefreshControl refreshing={isRefreshing && !!comment} onRefresh={refresh} />}
          ListHeaderComponent={
            comment && (
              <SkiaShadow type="card" canvasPadding={ROOM_AROUND}>
                <Comment comment={comment} isSingleComment />
              </SkiaShadow>
            )
          }
          ListEmptyComponent={
            <View style={styles.empty}>
              <AppText type="titleSm">{noCommentsTitle}</AppText>
              <AppText type="bodyXs">{noCommentsSubTitle}</AppText>
            </View>
          }
        />
      </CommentReplyInput>
    </AppScreen>
  );
}

const STAYS_AT_TOP = { disabled: true };

const styles = StyleSheet.create({ empty: { alignItems: 'center', gap: SPACING.s12, marginTop: SPACING.s16 } });
