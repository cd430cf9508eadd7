import { type ReactNode, useState } from 'react';

import { createSelectorContext } from '@/services/selectorContext';

/** Where the runner started to write: a space's own screen leaves them no choice of the space. */
type CommunityFeedScreenType = 'feed' | 'space';

interface CreatePostController {
  communityFeedScreenType: CommunityFeedScreenType;
  setCommunityFeedScreenType: (type: CommunityFeedScreenType) => void;
  /** Something is written that a careless swipe must not throw away. */
  disablePostModalSwipeDown: boolean;
  setDisablePostModalSwipeDown: (isDisabled: boolean) => void;
}

const [CreatePostControllerContext, useCreatePostControllerSelector] = createSelectorContext<CreatePostController>(
  'CreatePostController',
  {
    communityFeedScreenType: 'feed',
    setCommunityFeedScreenType: () => {},
    disablePostModalSwipeDown: false,
    setDisablePostModalSwipeDown: () => {},
  },
);
export { useCreatePostControllerSelector };

/** What the editor of a new post and the sheet around it tell each other. */
export function CreatePostControllerProvider({ children }: { children: ReactNode }) {
  const [communityFeedScreenType, setCommunityFeedScreenType] = useState<CommunityFeedScreenType>('feed');
  const [disablePostModalSwipeDown, setDisablePostModalSwipeDown] = useState(false);
  return (
    <CreatePostControllerContext
      value={{
        communityFeedScreenType,
        setCommunityFeedScreenType,
        disablePostModalSwipeDown,
        setDisablePostModalSwipeDown,
      }}
    >
      {children}
    </CreatePostControllerContext>
  );
}
