import { MOST_PICTURES } from '@/api/limits';
import { FeatureFlag, useFeatureFlags } from '@/services/flags';

/** How many pictures a form takes. */
export const useImageLimit = (): number =>
  useFeatureFlags().evaluate({ flag: FeatureFlag.COMMUNITY_ALLOW_MULTIPLE_PHOTOS }) ? MOST_PICTURES : 1;
