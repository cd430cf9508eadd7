/** Words that links carry and that the screens they open know. */
export const ENABLE_NOTIFICATIONS = 'enableNotifications';
export const PERFORMANCE = 'performance';
export const ARTICLE = 'article';
export const STRENGTH = 'strength';
export const SHARE_YOUR_PLAN = 'shareYourPlan';
export const SHARE_PLAN = 'shareplan';
export const REFER_PLAN = 'referplan';
export const INTERCOM_SUPPORT = 'intercomSupport';
export const RACE_REFER = 'racerefer';
export const COMMUNITY = 'community';
export const COMMUNITY_SPACE = 'space';
export const COMMUNITY_POST = 'post';
export const COMMUNITY_COMMENT = 'comment';
export const REARRANGE_WEEK = 'rearrangeWeek';
export const PLAN_OVERVIEW = 'planOverview';
export const PROFILE = 'profile';
