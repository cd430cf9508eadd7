export const shareYourPlanScreen = {
  title: 'Share your plan',
  subtitle: 'Share this plan with a friend or family member so they can follow the same one as you!',
  shareBtn: 'Share',
  scanHeader: 'Scan QR Code',
  scanBody: 'Let friends scan this code to get the plan',
  shareMessage: 'Come and join my training plan on Kelvo!',
  returnTapMessage: 'Tap to return to previous screen',
  error: 'Whoops, looks like something went wrong. Please try again or contact support.',
};
