import { useNavigation } from '@react-navigation/native';
import { lazy, Suspense, useState } from 'react';
import { View } from 'react-native';

import type { CommunityCommentWithReactionsAndRepliesFragment, CommunityCommentWithReactionsFragment } from '@/api';
import { CommunityContentType } from '@/api/enums';
import { FeatureFlag, useFeatureFlags } from '@/services/flags';
import { navigateTo } from '@/services/navigation';
import { ROUTE_COMMUNITY_COMMENT } from '@/services/routes';
import { AppTouchable } from '@/ui/AppTouchable';
import { makeStyles, SPACING } from '@/ui/theme';

import { ContentHeader } from '../content/ContentHeader';
import { ContentHeaderProfilePicture } from '../content/ContentHeaderProfilePicture';
import { ContentImage } from '../images/ContentImage';
import { ContentReactionControls } from '../reactions/ContentReactionControls';
import { ExpandableText } from '../text/ExpandableText';

const ExpandedContentImageModal = lazy(async () => ({
  default: (await import('../images/ExpandedContentImageModal')).ExpandedContentImageModal,
}));

interface CommentProps {
  comment: CommunityCommentWithReactionsFragment | CommunityCommentWithReactionsAndRepliesFragment;
  /** Replies can't be answered, and have no screen of their own. */
  isReply?: boolean;
  /** At the head of its own screen, where its text is whole. */
  isSingleComment?: boolean;
}

const LINES = 4;

export function Comment({ comment, isReply = false, isSingleComment = false }: CommentProps) {
  const styles = useStyles();
  const navigation = useNavigation();
  const { evaluate } = useFeatureFlags();
  const { id, author, content, image, reactions, currentReaction } = comment;
  // A list gives its rows to other comments.
  const [enlarged, setEnlarged] = useState({ id, isOpen: false, wasOpened: false });
  const canEnlarge = evaluate({ flag: FeatureFlag.COMMUNITY_IMAGE_GESTURE_MODAL });
  const closeEnlarged = () => setEnlarged((current) => ({ ...current, isOpen: false }));

  const onComment = isReply
    ? undefined
    : () => {
        closeEnlarged();
        navigateTo(navigation, ROUTE_COMMUNITY_COMMENT, { commentId: id, shouldFocusComments: true });
      };

  const row = (
    <View style={[styles.row, isReply && styles.reply]}>
      <ContentHeaderProfilePicture profileImageUrl={author?.profileImageUrl} size={isReply ? 'small' : 'medium'} />
      <View style={styles.column}>
        <ContentHeader content={comment} contentType={CommunityContentType.Comment} />
        {!!content && (
          <View style={styles.text}>
            <ExpandableText content={content} maxLines={isSingleComment ? Infinity : LINES} />
          </View>
        )}
        {image && (
          <View style={styles.part}>
            <ContentImage
              image={image}
              borderRadius={SPACING.s12}
              onPress={canEnlarge ? () => setEnlarged({ id, isOpen: true, wasOpened: true }) : undefined}
            />
          </View>
        )}
        <View style={styles.part}>
          <ContentReactionControls
            reactions={reactions}
            currentReaction={currentReaction}
            contentId={id}
            contentType={CommunityContentType.Comment}
            onComment={onComment}
          />
        </View>
      </View>
      {image && enlarged.id === id && enlarged.wasOpened && (
        <Suspense fallback={null}>
          <ExpandedContentImageModal
            isOpen={enlarged.isOpen}
            onClose={closeEnlarged}
            image={image}
            contentReactionControls={{ reactions, currentReaction, onComment }}
            contentId={id}
            contentType={CommunityContentType.Comment}
          />
        </Suspense>
      )}
    </View>
  );
  if (isReply) return row;
  return (
    <AppTouchable
      accessible={false}
      tabIndex={-1}
      onPress={() => navigateTo(navigation, ROUTE_COMMUNITY_COMMENT, { commentId: id })}
    >
      {row}
    </AppTouchable>
  );
}

const useStyles = makeStyles((colors) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    gap: SPACING.s6,
    marginTop: SPACING.s1,
    paddingVertical: SPACING.s12,
    paddingHorizontal: SPACING.s16,
    backgroundColor: colors.white,
  },
  reply: { paddingLeft: SPACING.s16 + SPACING.s48 },
  column: { flex: 1 },
  text: { marginTop: SPACING.s8 },
  part: { marginTop: SPACING.s12 },
}));
