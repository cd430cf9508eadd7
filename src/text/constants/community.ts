/** What the community's error screen tells. */
export const CommunityErrorType = {
  SpaceNotFound: 'SpaceNotFound',
  PostNotFound: 'PostNotFound',
  CommentNotFound: 'CommentNotFound',
  PostNetworkError: 'PostNetworkError',
  SpaceNetworkError: 'SpaceNetworkError',
  SpacesNetworkError: 'SpacesNetworkError',
} as const;
/**
 * The union of the object's values, under the same name; an entry added above widens it without a
 * second edit.
 */
export type CommunityErrorType = (typeof CommunityErrorType)[keyof typeof CommunityErrorType];
