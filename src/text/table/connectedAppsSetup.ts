import { STRAVA_CLUB_LINK } from '../constants/links';
import { formatAppDateString, type Moment } from '../dates';

type Theme = 'light' | 'dark';

export const planOnWatchBullets = (watch: string) => [
  `Your plan will automatically sync with your ${watch} and show upcoming workouts`,
  `As you follow Kelvo workouts on your ${watch}, we’ll guide you through the workout with live pace guidance and more`,
  'Your training schedule will also be synchronized - workouts can be rearranged from within the Kelvo app',
  'Completed workouts will be synced back automatically to the Kelvo app',
];

const trainScreen = (theme: Theme) => (theme === 'light' ? 'KELVO_TRAIN_SCREEN_LIGHT' : 'KELVO_TRAIN_SCREEN_DARK');

export const connectedAppsSetup = {
  learnMoreBtn: 'Learn more',
  letsGoBtn: 'Lets Go!',
  strava: {
    title: 'Sync Kelvo with Strava',
    bullets: [
      'Workouts and free runs recorded on the Kelvo app and Kelvo Apple Watch app will be uploaded to Strava',
      'Completed workouts on Strava will be synced to your Kelvo app to compare pace targets against your plan and adjust your plan',
    ],
    connectBtn: 'Connect to Strava',
    metrics: { followers: 'Followers', friends: 'Friends', runs: 'Runs' },
    successTitle: 'Strava Pairing Successful',
    joinClubKelvoBtn: 'Join club Kelvo on',
    clubKelvoLink: STRAVA_CLUB_LINK,
    alertScopesTitle: 'Error Connecting to Strava',
    alertScopesMessage: 'Please select all permissions when authorizing Strava',
    connectedOn: (createdOn: Moment) => `Strava account created on ${formatAppDateString(createdOn, 'LONG')}`,
    accountWarning: {
      header: 'This Strava account has recently been created.',
      content:
        "The account was created today and has no activities. If this doesn't match your account, please try toggling the connection off and on again. **Learn more**",
    },
  },
  stepsV2UpdateBottomSheet: {
    title: 'We need to update your plan',
    subtitle:
      'In order to sync with your watch, we need to first update your plan to the latest version. This will mean that you get our latest and refreshed workouts as well as our improved training engine, tips and tricks. Note that your future workouts may change.',
    updateBtn: 'Update plan',
  },
  calendar: {
    title: 'Sync Kelvo with your Calendar',
    bullets: [
      'Your upcoming plan workouts and completed activities will automatically sync with your favorite calendar applications',
      'You will need to use the Kelvo app to make changes to your events, and cannot do so through your calendar application',
    ],
    warning:
      'After making changes in the Kelvo app, your calendar provider may take up to a day to fetch your latest data.',
    syncBtn: 'Enable Calendar Syncing',
  },
  apple: {
    title: 'Sync your plan onto your compatible Apple watch',
    bullets: [
      'For the best experience, we recommend recording both free runs and structured workouts with the Kelvo Apple Watch app',
      'Your plan will automatically sync with your Kelvo Apple Watch app and show upcoming workouts',
      'Swipe right from the Kelvo Apple Watch app home screen to change settings',
      'As you follow workouts on the Kelvo Apple Watch app, we’ll guide you through the workout with pace guidance, audio cues and more',
      'Completed workouts will be synced back automatically to the Kelvo app and uploaded to connect services (e.g., Strava)',
    ],
    syncBtn: 'Sync to Apple Watch',
    successTitle: 'Apple Watch Synced\nSuccessfully',
  },
  garmin: {
    title: 'Sync your plan onto your compatible Garmin',
    bullets: planOnWatchBullets('Garmin Watch'),
    syncBtn: 'Sync to Garmin',
    carouselItems: [
      {
        title: 'Kelvo workouts on Garmin Connect',
        subTitle: 'You will now be able to see your Kelvo Workouts in your Garmin Connect app.',
        phoneImageSource: (_theme: Theme) => 'GARMIN_TRAIN_SCREEN' as const,
      },
      {
        title: 'Kelvo workouts on your watch',
        subTitle:
          'Garmin Connect will sync your upcoming two weeks of workouts to your registered Garmin Device. Enjoy real-time pace guidance and additional support throughout your sessions.',
        phoneImageSource: trainScreen,
        watchImageSource: 'KELVO_GARMIN_WATCH_FACE' as const,
      },
      {
        title: 'Workouts uploaded to Kelvo',
        subTitle: 'Completed workouts will automatically sync back to the Kelvo app.',
        phoneImageSource: trainScreen,
        workoutOverviewCardSource: (theme: Theme) =>
          theme === 'light' ? ('WORKOUT_OVERVIEW_CARD_LIGHT' as const) : ('WORKOUT_OVERVIEW_CARD_DARK' as const),
      },
    ],
    nextBtn: 'Next',
    doneBtn: 'Done',
  },
  coros: {
    title: 'Sync your plan onto your compatible COROS',
    bullets: planOnWatchBullets('COROS Watch'),
    syncBtn: (isConnected?: boolean) => `${isConnected ? 'Resync' : 'Sync'} to COROS`,
    successTitle: 'COROS Pairing Successful',
  },
  fitbit: {
    title: 'Connect your account to Fitbit',
    successTitle: 'Fitbit Connected Successfully',
    bullets: [
      'Automatically Sync your Fitbit activities to Kelvo',
      'Completed activities on Fitbit will be synced to Kelvo, allowing you to link the activity to a workout in your plan',
      'Kelvo workouts will not sync to Fitbit - only activities completed on Fitbit will be synced to Kelvo',
    ],
    syncBtn: 'Connect to Fitbit',
  },
  suunto: {
    title: 'Connect your account to Suunto',
    successTitle: 'Suunto Connected Successfully',
    bullets: planOnWatchBullets('Suunto Watch'),
    syncBtn: 'Connect to Suunto',
  },
};
