export const communitySettings = {
  hideShareYourRun: {
    title: 'Hide Share Your Run Posts',
    body: 'Hide Share Your Run posts from your community feeds',
  },
};
