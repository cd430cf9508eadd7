export const shareRunModal = {
  communityDescription: 'Post your run on the Share Your Run community space to share your success with other Kelvos!',
};
