import type { GetRunWorkoutRecommendationsQuery } from '@/api';

/** A workout that the server suggests. Its id is the suggestion's: scheduling gives it another. */
export type Recommendation = NonNullable<GetRunWorkoutRecommendationsQuery['getRunWorkoutRecommendations']>[number];
