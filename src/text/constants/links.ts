import { buildConfig, type BuildConfigKey } from '@/platform/buildConfig';

/** Each build names the maker's own pages and accounts. */
const own = (key: BuildConfigKey): string => buildConfig(key) ?? '';

export const LINKS = {
  terms: own('TERMS_URL'),
  privacy: own('PRIVACY_URL'),
  careers: own('CAREERS_URL'),
  shop: own('SHOP_URL'),
  podcast: own('PODCAST_URL'),
  events: own('EVENTS_URL'),
  submitRun: own('SUBMIT_RUN_URL'),
};

export const SUPPORT_EMAIL = own('SUPPORT_EMAIL');

/** Leads a friend to the app's install page. */
export const INVITE_LINK = own('INVITE_URL');

export const THEME_DEMO_PICTURE = own('THEME_DEMO_PICTURE_URL');
/** Id of a shared video on choosing the next goal. */
export const NEXT_GOAL_VIDEO = own('NEXT_GOAL_VIDEO_ID');

export const FB_PAGE_ID = own('FB_PAGE_ID');
export const FB_USERNAME = own('FB_USERNAME');
export const INSTAGRAM_HANDLE = own('INSTAGRAM_HANDLE');
export const PARKRUN_URL = own('PARKRUN_URL');
export const STRAVA_CLUB_LINK = own('STRAVA_CLUB_URL');

/** Where runners find and enter races. */
export const RACE_ENTRY_LINK = 'https://www.letsdothis.com/';

export const STRAVA_ACTIVITIES_LINK = 'https://www.strava.com/activities/';
export const GOOGLE_POLICY_LINK = 'https://developers.google.com/terms/api-services-user-data-policy';
export const MICROSOFT_POLICY_LINK = 'https://www.microsoft.com/servicesagreement';

/** The watch page of a shared video. */
export const videoLink = (videoId: string) => `https://www.youtube.com/watch?v=${encodeURIComponent(videoId)}`;
