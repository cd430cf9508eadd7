const ANDROID_DIALOG = 'com.android.permissioncontroller:id';

export const recordActivityPermissionScreenTestIDs = {
  screen: 'record-activity-permission-screen',
  continueButton: 'continue-button',
  toggle: {
    location: 'location-toggle',
    locationChecked: 'location-toggle-checked',
    locationUnchecked: 'location-toggle-unchecked',
    motion: 'motion-toggle',
    motionChecked: 'motion-toggle-checked',
    motionUnchecked: 'motion-toggle-unchecked',
    notifications: 'notifications-toggle',
    notificationsChecked: 'notifications-toggle-checked',
    notificationsUnchecked: 'notifications-toggle-unchecked',
    strava: 'strava-toggle',
    stravaChecked: 'strava-toggle-checked',
    stravaUnchecked: 'strava-toggle-unchecked',
  },
  // The buttons of the systems' own dialogs, for tests on real phones.
  androidNative: {
    locationConfirm: `${ANDROID_DIALOG}/permission_allow_foreground_only_button`,
    motionConfirm: `${ANDROID_DIALOG}/permission_allow_foreground_only_button`,
    physicalConfirm: `${ANDROID_DIALOG}/permission_allow_button`,
    notificationsConfirm: `${ANDROID_DIALOG}/permission_allow_button`,
  },
  iOSNative: {
    healthTurnOnAll: 'UIA.Health.AuthSheet.AllCategoryButton',
    healthAllow: 'UIA.Health.AuthSheet.DoneButton',
  },
} as const;
