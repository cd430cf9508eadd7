import { isAndroid } from '@/platform/device';
import { ExperimentFlag, type FeatureFlags } from '@/services/flags';
import { getBooleanFromMkkvStorage, PUSH_NOTIFICATION_ASKED_KEY } from '@/services/store';

export const hasAskedForNotifications = (): boolean => !!getBooleanFromMkkvStorage(PUSH_NOTIFICATION_ASKED_KEY);

/** Once per phone. Reading the experiment counts the runner into it, so it is read last. */
export const asksForNotifications = (flags: Pick<FeatureFlags, 'evaluateExperimentFlag'>): boolean =>
  !hasAskedForNotifications() &&
  (!isAndroid() || flags.evaluateExperimentFlag({ flag: ExperimentFlag.ONBOARDING_ANDROID_NOTIFICATIONS }));
