import type { CommunityCommentFragment, CommunityPostFragment } from '@/api';

/** A post, a comment or a reply, in whichever form it was asked for. */
export type CommunityContent = CommunityPostFragment | CommunityCommentFragment;
