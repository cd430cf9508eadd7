// Written by `npm run api` from the schema and the operations. Do not edit.

import { lazy, mutation, watched } from '../accessors';
import { document, query } from '../document';
import { CommunityReactionNotificationFragmentDoc, CommunityReplyNotificationFragmentDoc } from './fragments';
import type * as T from './types';

export const GetNotificationsDocument = query<T.GetNotificationsQuery, T.GetNotificationsQueryVariables>(
  `query GetNotifications($input:GetNotificationsInput!)@serialize(key:"onAppStart"){getNotifications(input:$input){notifications{__typename ...on CommunityReplyNotification{...CommunityReplyNotification}...on CommunityReactionNotification{...CommunityReactionNotification}}unseenCount hasMore}}`,
  [CommunityReplyNotificationFragmentDoc, CommunityReactionNotificationFragmentDoc],
);
export const useGetNotificationsQuery = watched(GetNotificationsDocument);
export const useGetNotificationsLazyQuery = lazy(GetNotificationsDocument);

export const MarkNotificationAsReadDocument = document<
  T.MarkNotificationAsReadMutation,
  T.MarkNotificationAsReadMutationVariables
>(
  `mutation MarkNotificationAsRead($id:ID!){markNotificationAsRead(notificationId:$id){...on CommunityReplyNotification{...CommunityReplyNotification}...on CommunityReactionNotification{...CommunityReactionNotification}}}`,
  [CommunityReplyNotificationFragmentDoc, CommunityReactionNotificationFragmentDoc],
);
export const useMarkNotificationAsReadMutation = mutation(MarkNotificationAsReadDocument);

export const MarkAllNotificationsAsSeenDocument = document<
  T.MarkAllNotificationsAsSeenMutation,
  T.MarkAllNotificationsAsSeenMutationVariables
>(`mutation MarkAllNotificationsAsSeen{markAllNotificationsAsSeen}`);
export const useMarkAllNotificationsAsSeenMutation = mutation(MarkAllNotificationsAsSeenDocument);

export const MarkAllNotificationsAsSeenAndReadDocument = document<
  T.MarkAllNotificationsAsSeenAndReadMutation,
  T.MarkAllNotificationsAsSeenAndReadMutationVariables
>(`mutation MarkAllNotificationsAsSeenAndRead{markAllNotificationsAsSeenAndRead}`);
export const useMarkAllNotificationsAsSeenAndReadMutation = mutation(MarkAllNotificationsAsSeenAndReadDocument);
