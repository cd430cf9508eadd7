import { THEME_DEMO_PICTURE } from '../constants/links';

export const newUIOnboarding = {
  newUIWelcomeScreen: {
    title: 'Welcome to the future of Kelvo',
    body: 'Your favorite running app just got its biggest upgrade yet. We’ve redesigned the entire Kelvo app from the ground up to make it easier to use and look nearly as good as you crossing the finish line!',
    continue: 'Continue',
  },
  themeDemoScreen: {
    title: 'Who turned out the lights?!',
    subTitle:
      'We heard your feedback and are delighted to share that we now support dark mode! Here’s a crisp new look for you night-owls to enjoy. You can switch between light and dark mode from the profile section of the Kelvo app.',
    tryIt: 'Try it out!',
    letMeIn: "Let's get running!",
    default: "We’ll set your theme to match your phone's system settings. You can always change this in App settings.",
    gif: THEME_DEMO_PICTURE,
  },
};
