export const syncAppleWatchPermissions = {
  title: 'Sync to Apple Watch',
  subtitle: 'To pair your Apple Watch, we need you to grant Kelvo permissions to your location and Apple Health data',
  location: 'Location',
  locationSubtitle:
    'When prompted, please select ‘Allow while using app’. Your location is used to measure distance, pace and display your route.',
  appleFitness: 'Import Completed Workouts',
  appleHealth: 'Apple Health',
  appleHealthInfo: 'Disable Apple Health syncing from the Settings app.',
  appleSubtitle:
    'When prompted, grant access to read and write from all items. Apple Health access is required to store completed workouts and measure your heart rate, distance and calories.',
  pairWatch: 'Pair watch',
  appleWatch: 'Apple Watch',
  appleWatchSubtitle:
    'Check the Kelvo app is installed on your Apple Watch by opening up the Watch app on your iPhone. Once installed, open the Kelvo app on your Apple Watch.',
  appleWatchInstalled: 'Paired',
  appleWatchOpenWatch: 'Open on\nwatch',
  appleWatchOpenApp: 'OPEN',
  locationPermissionsErrorTitle: 'Please grant access to Location services before continuing',
  locationPermissionsMessage: '',
  healthPermissionsErrorTitle: 'Please grant access to Apple Health before continuing',
  healthPermissionsErrorMessage:
    "Navigate to 'Settings' > 'Health' > 'Data Access & Devices' > 'Kelvo'. Press 'Turn On All'",
  settings: 'Settings',
  notNow: 'Not now',
  strava: 'Strava (optional)',
  stravaSubtitle:
    'You can sync to Strava to view and analyze your completed workouts. You can also view your completed workouts in the Kelvo App.',
};
