import { FeatureFlag, useFeatureFlags } from '@/services/flags';

const SEVERAL = 5;

/** How many pictures a form takes. */
export const useImageLimit = (): number =>
  useFeatureFlags().evaluate({ flag: FeatureFlag.COMMUNITY_ALLOW_MULTIPLE_PHOTOS }) ? SEVERAL : 1;
