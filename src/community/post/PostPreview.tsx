import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';

import type { CommunityPostWithReactionsAndCommentsFragment, CommunityPostWithReactionsFragment } from '@/api';
import { CommunityContentType } from '@/api/enums';
import { FeatureFlag, useFeatureFlags } from '@/services/flags';
import { navigateTo } from '@/services/navigation';
import { ROUTE_COMMUNITY_POST } from '@/services/routes';
import { AppText } from '@/ui/AppText';
import { AppTouchable } from '@/ui/AppTouchable';
import { SkiaShadow } from '@/ui/SkiaShadow';
import { makeStyles, SPACING } from '@/ui/theme';

import { ContentHeader } from '../content/ContentHeader';
import { ContentImage, POST_PREVIEW_PADDING } from '../images/ContentImage';
import { useEnlargedImage } from '../images/useEnlargedImage';
import { ContentReactionControls } from '../reactions/ContentReactionControls';
import { ExpandableText } from '../text/ExpandableText';
import { PostPictures } from './PostPictures';

interface PostPreviewProps {
  post: CommunityPostWithReactionsFragment | CommunityPostWithReactionsAndCommentsFragment;
  isPinned?: boolean;
  shouldShowSpaceDetails?: boolean;
  shouldNavigateToPost?: boolean;
  /** On a screen of its own, where its text is whole. */
  isSinglePost?: boolean;
}

const LINES = 5;
const ROOM_AROUND = { top: SPACING.s8, right: 0, bottom: 0, left: 0 };
const ROOM_AROUND_SINGLE = { ...ROOM_AROUND, bottom: SPACING.s4 };

/** A post as a card, in feeds and at the head of its own screen. */
export function PostPreview({
  post,
  isPinned,
  shouldShowSpaceDetails,
  shouldNavigateToPost,
  isSinglePost = false,
}: PostPreviewProps) {
  const styles = useStyles();
  const navigation = useNavigation();
  const { evaluate } = useFeatureFlags();
  const { id, title, content, reactions, currentReaction } = post;
  const images = post.images ?? [];
  const showsAll = images.length > 1 && evaluate({ flag: FeatureFlag.COMMUNITY_ALLOW_MULTIPLE_PHOTOS });
  const onComment = () => navigateTo(navigation, ROUTE_COMMUNITY_POST, { postId: id, shouldFocusComments: true });
  const { enlarge, enlargedImage } = useEnlargedImage({
    content: post,
    contentType: CommunityContentType.Post,
    images,
    onComment,
  });

  const card = (
    <View testID="community-post" style={styles.card}>
      <ContentHeader
        content={post}
        contentType={CommunityContentType.Post}
        isPinned={isPinned}
        shouldShowSpaceDetails={shouldShowSpaceDetails}
        shouldShowProfilePicture
      />
      <View style={styles.content}>
        <AppText type="bodyMdBold">{title}</AppText>
        {!!content && <ExpandableText content={content} maxLines={isSinglePost ? Infinity : LINES} />}
        {showsAll ? (
          <PostPictures key={id} images={images} onPress={enlarge} />
        ) : (
          images[0] && <ContentImage image={images[0]} onPress={enlarge && (() => enlarge(0))} />
        )}
      </View>
      <ContentReactionControls
        reactions={reactions}
        currentReaction={currentReaction}
        contentId={id}
        contentType={CommunityContentType.Post}
        onComment={onComment}
      />
    </View>
  );
  return (
    <SkiaShadow type="card" canvasRadius={SPACING.s8} canvasPadding={isSinglePost ? ROOM_AROUND_SINGLE : ROOM_AROUND}>
      {shouldNavigateToPost ? (
        <AppTouchable accessible={false} onPress={() => navigateTo(navigation, ROUTE_COMMUNITY_POST, { postId: id })}>
          {card}
        </AppTouchable>
      ) : (
        card
      )}
      {enlargedImage}
    </SkiaShadow>
  );
}

const useStyles = makeStyles((colors) => ({
  card: { padding: POST_PREVIEW_PADDING, borderRadius: SPACING.s8, backgroundColor: colors.white },
  content: { gap: SPACING.s8, marginTop: SPACING.s12, marginBottom: SPACING.s16 },
}));
