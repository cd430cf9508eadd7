/** What comes with new content that nobody has seen yet. */
export const UNSEEN = {
  reactions: {
    __typename: 'CommunityReactionsSummary',
    like: 0,
    love: 0,
    laugh: 0,
    wow: 0,
    sad: 0,
    angry: 0,
    comments: 0,
  },
  currentReaction: null,
} as const;
