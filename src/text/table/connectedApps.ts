export const connectedApps = {
  subtitle: 'Follow your workouts on compatible devices and sync completed runs with your favorite sharing platforms',
  watchesTitle: 'Watches',
  watchesSubtitle: 'Get coached through your workouts live as you run - we’ll even help you set the correct pace',
  applicationsTitle: 'Applications',
  applicationsSubtitle: 'Sync workouts recorded on the Kelvo App or the Kelvo Apple Watch App',
  schedulingTitle: 'Scheduling',
  schedulingSubtitle: 'Sync your upcoming workouts and completed activities to your calendar',
  calendarsTitle: 'Calendars',
  strava: 'Strava',
  stravaSubtitle: (isConnected: boolean) =>
    isConnected
      ? 'Syncing all new workouts between Kelvo app and Strava.'
      : 'Once connected, any future recordings will be synced.',
  stravaError: 'Unable to sync to Strava at this time',
  calendarEnableError: 'Unable to enable Calendar Syncing at this time',
  calendarSyncSettingsError: 'Unable to update calendar sync settings at this time',
  calendarDisableError: 'Unable to disable Calendar Syncing at this time',
  appleFitnessError: 'Unable to sync to Apple Health at this time',
  healthConnect: {
    healthConnect: 'Health Connect',
    toggleInfoSDKUpdateRequired: 'Download or update Health Connect app to enable syncing.',
    toggleInfoRestart: 'Failed to connect to Health Connect. Please try again after restarting the app.',
    toggleInfoEnable: 'Enable Health Connect to sync your activities recorded on wear OS devices.',
    toggleInfoInsufficientPermissions:
      'Kelvo requires all permissions to be allowed to sync activities via Health Connect. Please try enabling again and make sure all permissions are allowed.',
    toggleInfoEnabled: 'Your activities will be synced automatically from Health Connect.',
    disableModalTitle: 'Disable Health Connect Sync?',
    disableModalPrompt:
      "Are you sure you want to disable Health Connect? Disabling will mean your activities tracked on wear OS devices won't be synced to Kelvo automatically.",
    permissionRequestErrorMessage:
      'Something went wrong enabling Health Connect. Please ensure you choose to allow all permissions as Kelvo requires all permissions to be allowed to sync activities via Health Connect.',
  },
  confirmationButtonTitle: 'Confirm',
  calendarSync: 'Calendar Sync',
  googleCalendar: 'Google Calendar',
  outlookCalendar: 'Outlook Calendar',
  syncPastPlanWorkouts: 'Sync Past Plan Workouts',
  syncAllPastWorkouts: 'Sync All Past Workouts',
  corosError: 'Unable to sync to COROS at this time',
  appleWatch: 'Apple Watch',
  connectionStatus: 'Connection Status',
  appleFitness: 'Apple Health',
  phone: 'Phone',
  garmin: 'Garmin',
  lastSynced: (date: string) => `Last synced ${date}`,
  coros: 'Coros',
  suunto: 'Suunto',
  fitbit: 'Fitbit',
  alertCorosDeleteTitle: 'Disconnect from COROS?',
  alertCorosDeleteMessage:
    'Are you sure you want to switch off COROS integration? You will no longer be able to sync workouts to COROS.',
  alertStravaDeleteTitle: 'Disconnect from Strava?',
  alertStravaDeleteMessage:
    'Are you sure you want to switch off Strava? This will stop you being able to share you runs.',
  alertStravaScopesMessage: 'Please select all permissions when authorizing Strava',
  alertCalendarSyncDisableTitle: 'Disable Calendar Syncing?',
  alertCalendarSyncDisableMessage:
    'Are you sure you want to disable calendar syncing? You may still be required to unsubscribe from the calendar in your calendar application.',
  goBack: 'Go back',
  alertNoPlanTitle: 'Please create a plan before continuing',
  alertNoPlanMessage: 'In order to connect to your Apple Watch, you must first create a plan.',
  alertCreatePlanBtn: 'Create Plan',
  alertGarminDeleteTitle: 'Disconnect from Garmin?',
  alertGarminDeleteMessage:
    'Are you sure you want to switch off Garmin? This will remove all the workouts from your Garmin Connect account.',
  alertFitbitDeleteTitle: 'Disconnect from Fitbit?',
  alertFitbitDeleteMessage:
    'Are you sure you want to disconnect Fitbit? This will stop your Fitbit activities from being synced to Kelvo.',
  alertSuuntoDeleteTitle: 'Disconnect from Suunto?',
  alertSuuntoDeleteMessage:
    'Are you sure you want to disconnect Suunto? This will stop your Suunto activities from being synced to Kelvo.',
  alertConfirmBtn: 'Switch off',
  alertNotNow: 'Not now',
  comingSoon: 'Coming Soon',
  beta: 'Beta',
  outdoorTreadmill: 'Outdoor / Treadmill',
};
