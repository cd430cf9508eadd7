/** Ids of the help centre's articles that texts name. */
export const HANDLING_DUPLICATE_ACTIVITIES_ARTICLE_ID = '9418263';
export const REARRANGING_WORKOUTS_ARTICLE_ID = '9418307';
