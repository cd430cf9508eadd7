import { isAvailableAsync, requestReview } from 'expo-store-review';

import type { Review } from './types';

export type { Review } from './types';

export const review: Review = { isAvailable: isAvailableAsync, ask: requestReview };
