export const shareToCommunityScreen = {
  title: 'Share to Community',
  post: 'Post',
  postTitlePlaceholder: 'Title (required)',
  postCaptionPlaceholder: 'Say something... (required)',
  successToast: 'Posted to community',
  errorToast: 'Unable to post to community',
  postShared: '✅ Image posted to the community',
};
