// Written by `npm run api` from the schema and the operations. Do not edit.

export const possibleTypes = {
  CommunityCommentInterface: [
    'CommunityComment',
    'CommunityCommentWithReactions',
    'CommunityCommentWithReactionsAndReplies',
  ],
  CommunityContent: ['CommunityComment', 'CommunityPost'],
  CommunityPostInterface: ['CommunityPost', 'CommunityPostWithReactions', 'CommunityPostWithReactionsAndComments'],
  DaysResult: ['Day', 'DayMobility', 'DayPilates', 'DayStrength', 'Rest'],
  Notification: ['CommunityReactionNotification', 'CommunityReplyNotification'],
  OrderV3: ['Order', 'OrderOutdated'],
  PinCommunityPostResult: ['PinCommunityPostSuccess', 'TooManyPinnedPostsError'],
  ReportContentResult: ['ReportContentSuccess', 'UserHasAlreadyReportedContentError'],
  UpdateEmail: ['UpdateEmailError', 'User'],
  UpdateOrder: ['Order', 'UpdateOrderEditLimit', 'UpdateOrderTimeLimit'],
  UpdateWeekWorkout: ['UpdateWeekWorkoutLocked', 'Week'],
  UpdateWorkout: ['Day', 'DayMobility', 'DayPilates', 'DayStrength', 'Rest', 'UpdateWorkoutLocked'],
  UpdateWorkoutNote: ['Day', 'DayMobility', 'DayPilates', 'DayStrength', 'Rest'],
  UserProfile: ['User', 'UserAlreadyExists'],
  WorkoutMetadataDay: ['Day', 'DayMobility', 'DayPilates', 'DayStrength'],
};
