export const linkActivityBottomSheet = {
  newActivity: 'Add Manual Activity',
  latest: 'Latest Activities',
  noActivitiesTitle: 'No activities to link',
  noActivitiesMessage:
    'You currently have no unlinked activities. Please complete a new activity using the Kelvo App or a compatible device.',
};
