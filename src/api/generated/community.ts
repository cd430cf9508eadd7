// Written by `npm run api` from the schema and the operations. Do not edit.

import { lazy, mutation, watched } from '../accessors';
import { document, query } from '../document';
import {
  CommunityCommentFragmentDoc,
  CommunityCommentWithReactionsAndRepliesFragmentDoc,
  CommunityPostFragmentDoc,
  CommunityPostWithReactionsFragmentDoc,
  CommunityPostWithReactionsAndCommentsFragmentDoc,
  CommunityProfileFragmentDoc,
  CommunitySpaceFollowingStatusFragmentDoc,
  ExploreCommunitySpaceFragmentDoc,
  HydratedCommunitySpaceFragmentDoc,
  ReportContentResultFragmentDoc,
  SubscribedCommunitySpaceFragmentDoc,
} from './fragments';
import type * as T from './types';

export const GetCommunityFeedDocument = query<T.GetCommunityFeedQuery, T.GetCommunityFeedQueryVariables>(
  `query GetCommunityFeed($pagination:LimitOffsetPagination!$spaceId:ID$refreshFeed:Boolean$sorting:CommunityFeedSorting$hideShareYourRunPosts:Boolean){getCommunityFeed(pagination:$pagination spaceId:$spaceId refreshFeed:$refreshFeed sorting:$sorting hideShareYourRunPosts:$hideShareYourRunPosts){posts{...CommunityPostWithReactions}errors{message}hasMore}}`,
  [CommunityPostWithReactionsFragmentDoc],
);
export const useGetCommunityFeedQuery = watched(GetCommunityFeedDocument);
export const useGetCommunityFeedLazyQuery = lazy(GetCommunityFeedDocument);

export const GetPinnedPostsDocument = query<T.GetPinnedPostsQuery, T.GetPinnedPostsQueryVariables>(
  `query GetPinnedPosts($spaceId:ID!){getCommunityPinnedPosts(spaceId:$spaceId){posts{...CommunityPostWithReactions}errors{message}}}`,
  [CommunityPostWithReactionsFragmentDoc],
);
export const useGetPinnedPostsQuery = watched(GetPinnedPostsDocument);
export const useGetPinnedPostsLazyQuery = lazy(GetPinnedPostsDocument);

export const GetCommunityPostWithCommentsDocument = query<
  T.GetCommunityPostWithCommentsQuery,
  T.GetCommunityPostWithCommentsQueryVariables
>(
  `query GetCommunityPostWithComments($postId:ID!$commentsPagination:CursorPagination!){getCommunityPostById(postId:$postId commentsPagination:$commentsPagination){...CommunityPostWithReactionsAndComments}}`,
  [CommunityPostWithReactionsAndCommentsFragmentDoc],
);
export const useGetCommunityPostWithCommentsQuery = watched(GetCommunityPostWithCommentsDocument);
export const useGetCommunityPostWithCommentsLazyQuery = lazy(GetCommunityPostWithCommentsDocument);

export const GetCommunityCommentWithReactionsAndRepliesDocument = query<
  T.GetCommunityCommentWithReactionsAndRepliesQuery,
  T.GetCommunityCommentWithReactionsAndRepliesQueryVariables
>(
  `query GetCommunityCommentWithReactionsAndReplies($commentId:ID!$repliesPagination:CursorPagination!){getCommunityCommentById(commentId:$commentId repliesPagination:$repliesPagination){...CommunityCommentWithReactionsAndReplies}}`,
  [CommunityCommentWithReactionsAndRepliesFragmentDoc],
);
export const useGetCommunityCommentWithReactionsAndRepliesQuery = watched(
  GetCommunityCommentWithReactionsAndRepliesDocument,
);
export const useGetCommunityCommentWithReactionsAndRepliesLazyQuery = lazy(
  GetCommunityCommentWithReactionsAndRepliesDocument,
);

export const GetSubscribedSpacesDocument = query<T.GetSubscribedSpacesQuery, T.GetSubscribedSpacesQueryVariables>(
  `query GetSubscribedSpaces($pagination:LimitOffsetPagination!$isShareYourRunPost:Boolean){getSubscribedSpaces(pagination:$pagination isShareYourRunPost:$isShareYourRunPost){spaces{...SubscribedCommunitySpace}hasMore}}`,
  [SubscribedCommunitySpaceFragmentDoc],
);
export const useGetSubscribedSpacesQuery = watched(GetSubscribedSpacesDocument);
export const useGetSubscribedSpacesLazyQuery = lazy(GetSubscribedSpacesDocument);

export const GetPinnedSpacesDocument = query<T.GetPinnedSpacesQuery, T.GetPinnedSpacesQueryVariables>(
  `query GetPinnedSpaces($pagination:LimitOffsetPagination!){getSubscribedSpaces(pagination:$pagination pinned:true){spaces{...SubscribedCommunitySpace}hasMore}}`,
  [SubscribedCommunitySpaceFragmentDoc],
);
export const useGetPinnedSpacesQuery = watched(GetPinnedSpacesDocument);
export const useGetPinnedSpacesLazyQuery = lazy(GetPinnedSpacesDocument);

export const GetCommunitySpacesByTypeDocument = query<
  T.GetCommunitySpacesByTypeQuery,
  T.GetCommunitySpacesByTypeQueryVariables
>(
  `query GetCommunitySpacesByType($pagination:CursorPagination!$type:CommunitySpaceType!){getSpacesByType(pagination:$pagination type:$type){spaces{...ExploreCommunitySpace}nextCursor}}`,
  [ExploreCommunitySpaceFragmentDoc],
);
export const useGetCommunitySpacesByTypeQuery = watched(GetCommunitySpacesByTypeDocument);
export const useGetCommunitySpacesByTypeLazyQuery = lazy(GetCommunitySpacesByTypeDocument);

export const GetCommunitySpaceDocument = query<T.GetCommunitySpaceQuery, T.GetCommunitySpaceQueryVariables>(
  `query GetCommunitySpace($spaceId:ID!){getSpaceById(spaceId:$spaceId){...HydratedCommunitySpace}}`,
  [HydratedCommunitySpaceFragmentDoc],
);
export const useGetCommunitySpaceQuery = watched(GetCommunitySpaceDocument);
export const useGetCommunitySpaceLazyQuery = lazy(GetCommunitySpaceDocument);

export const GetSpaceByCodeDocument = query<T.GetSpaceByCodeQuery, T.GetSpaceByCodeQueryVariables>(
  `query GetSpaceByCode($code:String!){getSpaceByCode(code:$code){...HydratedCommunitySpace}}`,
  [HydratedCommunitySpaceFragmentDoc],
);
export const useGetSpaceByCodeQuery = watched(GetSpaceByCodeDocument);
export const useGetSpaceByCodeLazyQuery = lazy(GetSpaceByCodeDocument);

export const GetCommunitySpaceIndexConfigDocument = query<
  T.GetCommunitySpaceIndexConfigQuery,
  T.GetCommunitySpaceIndexConfigQueryVariables
>(`query GetCommunitySpaceIndexConfig{getCommunitySpaceIndexConfig{content filename}}`);
export const useGetCommunitySpaceIndexConfigQuery = watched(GetCommunitySpaceIndexConfigDocument);
export const useGetCommunitySpaceIndexConfigLazyQuery = lazy(GetCommunitySpaceIndexConfigDocument);

export const GetUserCommunityProfileDocument = query<
  T.GetUserCommunityProfileQuery,
  T.GetUserCommunityProfileQueryVariables
>(`query GetUserCommunityProfile{getCommunityProfileById{...CommunityProfile}}`, [CommunityProfileFragmentDoc]);
export const useGetUserCommunityProfileQuery = watched(GetUserCommunityProfileDocument);
export const useGetUserCommunityProfileLazyQuery = lazy(GetUserCommunityProfileDocument);

export const GetCommunityFeatureTourDetailsDocument = query<
  T.GetCommunityFeatureTourDetailsQuery,
  T.GetCommunityFeatureTourDetailsQueryVariables
>(
  `query GetCommunityFeatureTourDetails{userProfile{id createdOn}getCommunityOnboardingFlags{featureTourComplete}getAppConfig{communityFeatureTourCutOffDate}}`,
);
export const useGetCommunityFeatureTourDetailsQuery = watched(GetCommunityFeatureTourDetailsDocument);
export const useGetCommunityFeatureTourDetailsLazyQuery = lazy(GetCommunityFeatureTourDetailsDocument);

export const GetCommunityOnboardingStatusDocument = query<
  T.GetCommunityOnboardingStatusQuery,
  T.GetCommunityOnboardingStatusQueryVariables
>(`query GetCommunityOnboardingStatus{getCommunityOnboardingFlags{onboarded}}`);
export const useGetCommunityOnboardingStatusQuery = watched(GetCommunityOnboardingStatusDocument);
export const useGetCommunityOnboardingStatusLazyQuery = lazy(GetCommunityOnboardingStatusDocument);

export const CreatePostDocument = document<T.CreatePostMutation, T.CreatePostMutationVariables>(
  `mutation CreatePost($input:CreateCommunityPostInput!){createCommunityPost(input:$input){...CommunityPost}}`,
  [CommunityPostFragmentDoc],
);
export const useCreatePostMutation = mutation(CreatePostDocument);

export const CreateCommentDocument = document<T.CreateCommentMutation, T.CreateCommentMutationVariables>(
  `mutation CreateComment($input:CreateCommunityCommentInput!){createCommunityComment(input:$input){...CommunityComment}}`,
  [CommunityCommentFragmentDoc],
);
export const useCreateCommentMutation = mutation(CreateCommentDocument);

export const ShareRunCommunityV3Document = document<
  T.ShareRunCommunityV3Mutation,
  T.ShareRunCommunityV3MutationVariables
>(`mutation ShareRunCommunityV3($input:ShareRunCommunityInputV3!){shareRunCommunityV3(input:$input)}`);
export const useShareRunCommunityV3Mutation = mutation(ShareRunCommunityV3Document);

export const RemoveContentDocument = document<T.RemoveContentMutation, T.RemoveContentMutationVariables>(
  `mutation RemoveContent($contentId:ID!){removeContent(input:{contentId:$contentId})}`,
);
export const useRemoveContentMutation = mutation(RemoveContentDocument);

export const ReactToContentDocument = document<T.ReactToContentMutation, T.ReactToContentMutationVariables>(
  `mutation ReactToContent($contentId:ID!$contentType:CommunityContentType!$reaction:CommunityReaction){reactToCommunityContent(contentId:$contentId contentType:$contentType reaction:$reaction)}`,
);
export const useReactToContentMutation = mutation(ReactToContentDocument);

export const ReportContentDocument = document<T.ReportContentMutation, T.ReportContentMutationVariables>(
  `mutation ReportContent($input:ReportContentInput!){reportContent(input:$input){...ReportContentResult}}`,
  [ReportContentResultFragmentDoc],
);
export const useReportContentMutation = mutation(ReportContentDocument);

export const ReportUserDocument = document<T.ReportUserMutation, T.ReportUserMutationVariables>(
  `mutation ReportUser($input:ReportUserInput!){reportUser(input:$input){...ReportContentResult}}`,
  [ReportContentResultFragmentDoc],
);
export const useReportUserMutation = mutation(ReportUserDocument);

export const BlockUserDocument = document<T.BlockUserMutation, T.BlockUserMutationVariables>(
  `mutation BlockUser($userId:ID!){blockUser(userId:$userId)}`,
);
export const useBlockUserMutation = mutation(BlockUserDocument);

export const PinPostDocument = document<T.PinPostMutation, T.PinPostMutationVariables>(
  `mutation PinPost($postId:ID!){pinCommunityPost(postId:$postId){__typename ...on PinCommunityPostSuccess{success}...on TooManyPinnedPostsError{message}}}`,
);
export const usePinPostMutation = mutation(PinPostDocument);

export const UnpinPostDocument = document<T.UnpinPostMutation, T.UnpinPostMutationVariables>(
  `mutation UnpinPost($postId:ID!){unpinCommunityPost(postId:$postId)}`,
);
export const useUnpinPostMutation = mutation(UnpinPostDocument);

export const TriggerViewCommunityUserDetailsDocument = document<
  T.TriggerViewCommunityUserDetailsMutation,
  T.TriggerViewCommunityUserDetailsMutationVariables
>(
  `mutation TriggerViewCommunityUserDetails($userId:ID!$postId:ID!){triggerViewCommunityUserDetails(userId:$userId postId:$postId)}`,
);
export const useTriggerViewCommunityUserDetailsMutation = mutation(TriggerViewCommunityUserDetailsDocument);

export const GenerateCommunitySignedUploadUrlDocument = document<
  T.GenerateCommunitySignedUploadUrlMutation,
  T.GenerateCommunitySignedUploadUrlMutationVariables
>(
  `mutation GenerateCommunitySignedUploadUrl($count:Int){generateCommunitySignedUploadUrl(count:$count){url key fields{key value}}}`,
);
export const useGenerateCommunitySignedUploadUrlMutation = mutation(GenerateCommunitySignedUploadUrlDocument);

export const FollowSpaceDocument = document<T.FollowSpaceMutation, T.FollowSpaceMutationVariables>(
  `mutation FollowSpace($spaceId:ID!){followSpace(spaceId:$spaceId){...CommunitySpaceFollowingStatus}}`,
  [CommunitySpaceFollowingStatusFragmentDoc],
);
export const useFollowSpaceMutation = mutation(FollowSpaceDocument);

export const UnfollowSpaceDocument = document<T.UnfollowSpaceMutation, T.UnfollowSpaceMutationVariables>(
  `mutation UnfollowSpace($spaceId:ID!){unfollowSpace(spaceId:$spaceId){...CommunitySpaceFollowingStatus}}`,
  [CommunitySpaceFollowingStatusFragmentDoc],
);
export const useUnfollowSpaceMutation = mutation(UnfollowSpaceDocument);

export const PinSpaceDocument = document<T.PinSpaceMutation, T.PinSpaceMutationVariables>(
  `mutation PinSpace($spaceId:ID!){pinSpace(spaceId:$spaceId){...CommunitySpaceFollowingStatus}}`,
  [CommunitySpaceFollowingStatusFragmentDoc],
);
export const usePinSpaceMutation = mutation(PinSpaceDocument);

export const UnpinSpaceDocument = document<T.UnpinSpaceMutation, T.UnpinSpaceMutationVariables>(
  `mutation UnpinSpace($spaceId:ID!){unpinSpace(spaceId:$spaceId){...CommunitySpaceFollowingStatus}}`,
  [CommunitySpaceFollowingStatusFragmentDoc],
);
export const useUnpinSpaceMutation = mutation(UnpinSpaceDocument);

export const ProcessCommunityFeedViewedPostsDocument = document<
  T.ProcessCommunityFeedViewedPostsMutation,
  T.ProcessCommunityFeedViewedPostsMutationVariables
>(
  `mutation ProcessCommunityFeedViewedPosts($viewedPosts:[ID!]!){processCommunityFeedViewedPosts(viewedPosts:$viewedPosts)}`,
);
export const useProcessCommunityFeedViewedPostsMutation = mutation(ProcessCommunityFeedViewedPostsDocument);

export const MarkCommunityFeatureTourCompleteDocument = document<
  T.MarkCommunityFeatureTourCompleteMutation,
  T.MarkCommunityFeatureTourCompleteMutationVariables
>(`mutation MarkCommunityFeatureTourComplete{markCommunityV2FeatureTourComplete}`);
export const useMarkCommunityFeatureTourCompleteMutation = mutation(MarkCommunityFeatureTourCompleteDocument);

export const OnboardUserToCommunityDocument = document<
  T.OnboardUserToCommunityMutation,
  T.OnboardUserToCommunityMutationVariables
>(`mutation OnboardUserToCommunity{onboardUserToCommunity}`);
export const useOnboardUserToCommunityMutation = mutation(OnboardUserToCommunityDocument);
