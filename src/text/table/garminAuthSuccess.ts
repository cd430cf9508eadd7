import { connectedAppsSetup } from './connectedAppsSetup';

export const garminAuthSuccess = {
  title: 'Syncing to your Garmin Connect™ profile...',
  syncBtn: 'Sync to watch',
  done: "Let's Go!",
  maybeLater: 'Continue',
  bullets: connectedAppsSetup.garmin.bullets,
  authError: 'Sorry, there was an error',
  authErrorSubTitle: 'There was an issue connecting to your Garmin Connect™ profile. Please try again later',
  finishBtn: 'Finish',
};
