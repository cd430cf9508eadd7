import type { ActivityType } from '@/api/enums';

import { videoLink } from '../constants/links';

export const videoScreen = {
  pauseStop: 'Pause / Stop',
  resume: 'Resume',
  start: 'Start',
  errorTitle: 'Something went wrong',
  errorDescription: 'Sorry, we were unable to load this video. Please contact us if this issue persists.',
  errorGoBack: 'Go back',
  shareLink: videoLink,
  shareMessage: (type: ActivityType) => `Check out this ${type.toLowerCase()} routine on Kelvo`,
  cast: 'Cast your video',
  castSearch: 'Searching for devices...',
  disconnect: 'Disconnect',
  connect: 'Connect',
};
