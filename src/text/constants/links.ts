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
