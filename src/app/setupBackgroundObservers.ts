import { isAppleHealthDataAvailable } from '@/connections/appleHealth/isAppleHealthDataAvailable';
import { healthStore } from '@/platform/healthStore';
import { guarded } from '@/services/guarded';
import { logger } from '@/services/logger';

const ANSWER_LIMIT_MS = 10_000;

/** Lets the app hear of workouts that a watch or another app saves while it is closed. */
export const setupBackgroundObservers = () =>
  guarded('Background delivery of health data', ANSWER_LIMIT_MS, async () => {
    if (!(await isAppleHealthDataAvailable())) return;
    await healthStore.deliverWorkouts();
    logger.info('Health data is delivered in the background');
  });
