const SITE = 'https://kelvo.example';

/** Animated pictures and videos that only some texts mention. */
export const MEDIA = 'https://media.kelvo.example';

export const SUPPORT_EMAIL = 'support@kelvo.example';

/** The maker's own pages. */
export const LINKS = {
  terms: `${SITE}/terms`,
  privacy: `${SITE}/privacy`,
  careers: `${SITE}/careers`,
  shop: `${SITE}/shop`,
  podcast: `${SITE}/podcast`,
  events: `${SITE}/events`,
  submitRun: `${SITE}/submit-a-run`,
};

/** Leads a friend to the app's install page. */
export const INVITE_LINK = 'https://join.kelvo.example/invite';

/** Where runners find and enter races. */
export const RACE_ENTRY_LINK = 'https://www.letsdothis.com/';

/** The maker's pages at other services. */
export const FB_PAGE_ID = '100064000000000';
export const FB_USERNAME = 'kelvo';
export const INSTAGRAM_HANDLE = 'kelvo';
export const PARKRUN_URL = 'https://www.parkrun.com/profile/groups#id=kelvo';
export const STRAVA_CLUB_LINK = 'https://www.strava.com/clubs/kelvo';
export const STRAVA_ACTIVITIES_LINK = 'https://www.strava.com/activities/';
export const GOOGLE_POLICY_LINK = 'https://developers.google.com/terms/api-services-user-data-policy';
export const MICROSOFT_POLICY_LINK = 'https://www.microsoft.com/servicesagreement';

/** The watch page of a shared video. */
export const videoLink = (videoId: string) => `https://www.youtube.com/watch?v=${encodeURIComponent(videoId)}`;
