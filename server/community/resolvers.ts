import type { CommunitySpaceType } from '../../src/api/enums.ts';
import { pictureAddress } from '../account/profiles.ts';
import type { RunnerContext } from '../context.ts';
import { uploadTarget } from '../http/uploads.ts';
import { Refusal } from '../refusal.ts';
import { artworkKey } from '../sample/pictures.ts';
import type { Resolvers } from '../schema.ts';
import { type Row, table } from '../store.ts';
import {
  block,
  createComment,
  createPost,
  followSpace,
  openSpace,
  pinPost,
  pinSpace,
  react,
  removeContent,
  report,
  setFlags,
  unfollowSpace,
} from './changes.ts';
import {
  badges,
  canEnter,
  comments,
  flags,
  follows,
  isVisible,
  pairId,
  posts,
  spaceOrFail,
  spaces,
} from './content.ts';
import { feedPage } from './feed.ts';
import { commentPage, commentView, followingView, postView, profileView, reactionsView, spaceView } from './views.ts';

const viewed = table<Row>('community_viewed_posts');
/** Author details that staff asked for, as the hosted service posts them to its own chat. */
const detailRequests = table<Row & { author: string; post: string }>('community_detail_requests');

const isStaff = (context: RunnerContext) => badges(context).ofRunner(context.runner).length > 0;

const reported = (isNew: boolean) =>
  isNew
    ? ({ __typename: 'ReportContentSuccess', success: true } as const)
    : ({ __typename: 'UserHasAlreadyReportedContentError', message: 'You have already reported this.' } as const);

const shareSpace = (context: RunnerContext) =>
  spaces(context)
    .all()
    .find(({ takesSharedRuns }) => takesSharedRuns)!;

const withReactions = <T extends { id: string }>(context: RunnerContext, view: T) => ({
  ...view,
  ...reactionsView(context, view.id),
});

export const resolvers: Resolvers = {
  Query: {
    getCommunityProfileById: (_, _args, context) => profileView(context, context.runner),
    getCommunityFeed: (_, query, context) => {
      const { page, hasMore } = feedPage(context, query);
      return { posts: page.map((post) => withReactions(context, postView(context, post))), errors: [], hasMore };
    },
    getCommunityPinnedPosts: (_, { spaceId }, context) => {
      const { id } = spaceOrFail(context, spaceId);
      const pinned = posts(context)
        .ofParent(id)
        .filter((post) => post.pinned && isVisible(context, post));
      return { posts: pinned.map((post) => withReactions(context, postView(context, post))), errors: [] };
    },
    getCommunityPostById: (_, { postId, commentsPagination }, context) => {
      const post = posts(context).get(postId);
      if (!post || !isVisible(context, post)) return null;
      const view = withReactions(context, postView(context, post));
      return { ...view, comments: commentPage(context, postId, commentsPagination) };
    },
    getCommunityCommentById: (_, { commentId, repliesPagination }, context) => {
      const comment = comments(context).get(commentId);
      if (!comment || !isVisible(context, comment)) return null;
      const view = withReactions(context, commentView(context, comment));
      return { ...view, replies: commentPage(context, commentId, repliesPagination) };
    },
    getSubscribedSpaces: (_, { pagination: { limit, offset }, pinned, isShareYourRunPost }, context) => {
      const followed = follows(context)
        .ofRunner(context.runner)
        .filter((follow) => !pinned || follow.pinned)
        .map(({ parent }) => spaces(context).get(parent)!)
        .filter((space) => space && !(isShareYourRunPost && space.type === 'AMBASSADOR'));
      const start = offset ?? 0;
      return {
        spaces: followed.slice(start, start + limit).map((space) => spaceView(context, space)),
        hasMore: start + limit < followed.length,
      };
    },
    getSpacesByType: (_, { pagination: { limit, cursor }, type }, context) => {
      const all = spaces(context)
        .all()
        .filter((space) => space.type === type && !space.code);
      const start = cursor ? all.findIndex(({ id }) => id === cursor) + 1 : 0;
      const page = all.slice(start, start + limit);
      return {
        spaces: page.map((space) => spaceView(context, space)),
        nextCursor: start + limit < all.length ? page.at(-1)!.id : null,
      };
    },
    getSpaceById: (_, { spaceId }, context) => {
      const space = spaces(context).get(spaceId);
      return space && canEnter(context, space) ? spaceView(context, space) : null;
    },
    getSpaceByCode: (_, { code }, context) => {
      const space = openSpace(context, code);
      return space ? spaceView(context, space) : null;
    },
    getCommunitySpaceIndexConfig: (_, _args, context) => {
      const open = spaces(context)
        .all()
        .filter(({ code }) => !code);
      const index: Partial<Record<CommunitySpaceType, Record<string, object>>> = {};
      for (const space of open) {
        const { id, name, city, country, date, membersCount } = spaceView(context, space);
        // The search shows it as a strip behind the space's name.
        const iconUri = pictureAddress(context, artworkKey(`${space.picture}-small`));
        (index[space.type] ??= {})[id] = { id, name, city, country, date, membersCount, iconUri };
      }
      return { filename: 'name.store', content: JSON.stringify(index) };
    },
    getCommunityOnboardingFlags: (_, _args, context) => {
      const { featureTourComplete = false, onboarded = false } = flags(context).get(context.runner) ?? {};
      return { featureTourComplete, onboarded };
    },
  },

  Mutation: {
    createCommunityPost: (_, { input }, context) => postView(context, createPost(context, input)),
    createCommunityComment: (_, { input }, context) => commentView(context, createComment(context, input)),
    shareRunCommunityV3: (_, { input }, context) => {
      const { imageKey, title, content } = input;
      const spaceId = shareSpace(context).id;
      followSpace(context, spaceId);
      const { id } = createPost(context, { title, content, spaceId, imageKeys: [imageKey], tags: ['SHARE_YOUR_RUN'] });
      return `community/post/${id}`;
    },
    removeContent: (_, { input }, context) => {
      removeContent(context, input.contentId);
      return true;
    },
    reactToCommunityContent: (_, { contentId, reaction }, context) => {
      react(context, contentId, reaction ?? null);
      return true;
    },
    reportContent: (_, { input }, context) =>
      reported(report(context, input.contentId, input.type, input.additionalReason)),
    reportUser: (_, { input }, context) => reported(report(context, input.userId, input.type, input.additionalReason)),
    blockUser: (_, { userId }, context) => {
      block(context, userId);
      return true;
    },
    pinCommunityPost: (_, { postId }, context) =>
      pinPost(context, postId, true)
        ? { __typename: 'PinCommunityPostSuccess', success: true }
        : { __typename: 'TooManyPinnedPostsError', message: 'A space can have three pinned posts.' },
    unpinCommunityPost: (_, { postId }, context) => pinPost(context, postId, false),
    triggerViewCommunityUserDetails: (_, { userId, postId }, context) => {
      if (!isStaff(context)) throw new Refusal('Not Authorized to access triggerViewCommunityUserDetails');
      detailRequests(context).put({ id: context.newId(), runner: context.runner, author: userId, post: postId });
      return true;
    },
    generateCommunitySignedUploadUrl: (_, { count }, context) =>
      Array.from({ length: count ?? 1 }, () => uploadTarget(context)),
    followSpace: (_, { spaceId }, context) => {
      followSpace(context, spaceId);
      return followingView(context, spaceId);
    },
    unfollowSpace: (_, { spaceId }, context) => {
      unfollowSpace(context, spaceId);
      return followingView(context, spaceId);
    },
    pinSpace: (_, { spaceId }, context) => {
      pinSpace(context, spaceId, true);
      return followingView(context, spaceId);
    },
    unpinSpace: (_, { spaceId }, context) => {
      pinSpace(context, spaceId, false);
      return followingView(context, spaceId);
    },
    processCommunityFeedViewedPosts: (_, { viewedPosts }, context) => {
      const { runner } = context;
      for (const post of viewedPosts) viewed(context).put({ id: pairId(runner, post), runner });
      return true;
    },
    markCommunityV2FeatureTourComplete: (_, _args, context) => {
      setFlags(context, { featureTourComplete: true });
      return true;
    },
    onboardUserToCommunity: (_, _args, context) => {
      setFlags(context, { onboarded: true });
      return true;
    },
  },
};
