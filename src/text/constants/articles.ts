/** Ids of the help centre's articles. */
export const HANDLING_DUPLICATE_ACTIVITIES_ARTICLE_ID = '9418263';
export const REARRANGING_WORKOUTS_ARTICLE_ID = '9418307';
export const KELVO_AI_HELP_ARTICLE_ID = '9418352';
export const TARGET_RACE_TIME_ARTICLE_ID = '9418359';
