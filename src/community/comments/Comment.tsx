import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';

import type { CommunityCommentWithReactionsAndRepliesFragment, CommunityCommentWithReactionsFragment } from '@/api';
import { CommunityContentType } from '@/api/enums';
import { navigateTo } from '@/services/navigation';
import { ROUTE_COMMUNITY_COMMENT } from '@/services/routes';
import { AppTouchable } from '@/ui/AppTouchable';
import { makeStyles, SPACING } from '@/ui/theme';

import { ContentHeader } from '../content/ContentHeader';
import { ContentHeaderProfilePicture } from '../content/ContentHeaderProfilePicture';
import { ContentImage } from '../images/ContentImage';
import { useEnlargedImage } from '../images/useEnlargedImage';
import { ContentReactionControls } from '../reactions/ContentReactionControls';
import { ExpandableText } from '../text/ExpandableText';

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
  const { id, author, content, image, reactions, currentReaction } = comment;
  const onComment = isReply
    ? undefined
    : () => navigateTo(navigation, ROUTE_COMMUNITY_COMMENT, { commentId: id, shouldFocusComments: true });
  const { enlarge, enlargedImage } = useEnlargedImage({
    content: comment,
    contentType: CommunityContentType.Comment,
    images: image ? [image] : [],
    onComment,
  });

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
            <ContentImage image={image} borderRadius={SPACING.s12} onPress={enlarge && (() => enlarge(0))} />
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
      {enlargedImage}
    </View>
  );
  if (isReply) return row;
  return (
    <AppTouchable accessible={false} onPress={() => navigateTo(navigation, ROUTE_COMMUNITY_COMMENT, { commentId: id })}>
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
