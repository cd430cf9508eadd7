import { lazy, Suspense, useState } from 'react';

import type {
  CommunityCommentWithReactionsFragment,
  CommunityImageFragment,
  CommunityPostWithReactionsFragment,
} from '@/api';
import type { CommunityContentType } from '@/api/enums';
import { FeatureFlag, useFeatureFlags } from '@/services/flags';

const ExpandedContentImageModal = lazy(async () => ({
  default: (await import('./ExpandedContentImageModal')).ExpandedContentImageModal,
}));

interface EnlargedImageOptions {
  content: Pick<
    CommunityPostWithReactionsFragment | CommunityCommentWithReactionsFragment,
    'id' | 'reactions' | 'currentReaction'
  >;
  contentType: CommunityContentType;
  images: readonly CommunityImageFragment[];
  onComment?: () => void;
}

/** Lets the pictures of a post or comment be looked at on a screen of their own. */
export function useEnlargedImage({ content, contentType, images, onComment }: EnlargedImageOptions) {
  const { evaluate } = useFeatureFlags();
  const { id, reactions, currentReaction } = content;
  // A list gives its rows to other posts: a picture belongs to the one that it was opened in.
  const [opened, setOpened] = useState<{ id: string; index: number; isOpen: boolean }>();
  const image = opened?.id === id ? images[opened.index] : undefined;
  const close = () => setOpened((current) => current && { ...current, isOpen: false });

  return {
    /** Missing where pictures can't be enlarged. */
    enlarge: evaluate({ flag: FeatureFlag.COMMUNITY_IMAGE_GESTURE_MODAL })
      ? (index: number) => setOpened({ id, index, isOpen: true })
      : undefined,
    enlargedImage: opened && image && (
      <Suspense fallback={null}>
        <ExpandedContentImageModal
          isOpen={opened.isOpen}
          onClose={close}
          image={image}
          contentReactionControls={{
            reactions,
            currentReaction,
            onComment:
              onComment &&
              (() => {
                close();
                onComment();
              }),
          }}
          contentId={id}
          contentType={contentType}
        />
      </Suspense>
    ),
  };
}
