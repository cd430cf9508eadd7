/** Sample content: the number of runners is invented. Replace it before a release. */
export const welcomeToClubScreen = {
  title: (firstName?: string | null) => `Welcome to the club${firstName ? `, ${firstName}` : ''}`,
  continueBtn: 'Get started',
  testSubtitle:
    'We’re so excited to have you as part of our 90,000+ global Kelvo community. We can’t wait to see you improve as a runner and get healthier and happier as a result of your training.',
  testSubtitleShort: 'We’re so excited to have you as part of our 90,000+ global Kelvo community.',
  testOptInCallToAction: 'Join our email list',
  testOptInText:
    ' to get tutorials on how to use the app, tips to smash your training, app updates and access to events and more.',
};
