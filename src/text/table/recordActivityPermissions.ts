import { isIOS } from '@/platform/device';

const motionName = isIOS() ? 'Motion and Fitness' : 'Physical Activity';

export const recordActivityPermissions = {
  title: "Let's get started",
  subtitle: 'Before starting, you must grant Kelvo permissions to access your location and activity type data.',
  location: 'Location',
  locationSubtitle:
    'Kelvo collects location data to enable tracking of your workout route and calculating workout metrics such as distance and pace, even when the app is closed or not in use.',
  locationSubtitleROT:
    'Location data is highly recommended to track activity location and improve recording performance while the app is in the background.',
  motion: () => motionName,
  motionSubtitle: () =>
    `${motionName} tracking uses your phones motion sensors to help improve the accuracy of location tracking.`,
  notificationsTitle: 'Notifications',
  notificationsSubtitle: 'Kelvo will use foreground notifications to keep you up to date on your activity progress.',
  appleHealth: 'Apple Health',
  appleSubtitle:
    'Want to store your completed workouts in Apple Health? When prompted, grant access to read and write from all items.',
  strava: 'Strava',
  stravaSubtitle:
    'You can sync to Strava to view and analyze your completed workouts. You can also view your completed workouts in the Kelvo App.',
  continue: 'Continue',
  backgroundPermissionRationale: {
    title: "Allow 'Always' location",
    message: 'Allowing always will help us improve accuracy and consistency while tracking your run.',
    positiveAction: 'Change to "{backgroundPermissionOptionLabel}"',
    negativeAction: 'Cancel',
  },
  motionBlockedTitle: 'Motion and Fitness services are off',
  motionBlockedMessage: 'Motion and Fitness settings have been blocked. You must enable them manually via settings.',
  locationBlockedTitle: 'Location services are off',
  locationBlockedMessage: 'Location settings have been blocked. You must enable them manually via settings.',
  notificationsBlockedTitle: 'Notifications are off',
  notificationsBlockedMessage: 'Notifications have been blocked. You must enable them manually via settings.',
  appleBlockedTitle: 'Apple Health services are off',
  appleBlockedMessage: "Navigate to 'Settings' > 'Health' > 'Data Access & Devices' > 'Kelvo'. Press 'Turn On All'",
  blockedBtn: 'Settings',
  blockedCancelBtn: 'Not now',
};
