import { isIOS } from '@/platform/device';
import { type FeatureFlags, Layer, LayerParameter } from '@/services/flags';

const parameter = LayerParameter.COACH_INTRODUCTION;

/** The coach's greeting is tried on iOS only. Reading a layer counts the runner into its experiment, so it comes last. */
export const meetsCoach = (flags: Pick<FeatureFlags, 'evaluateLayer'>): boolean =>
  isIOS() && flags.evaluateLayer({ layerName: Layer.ONBOARDING, parameters: [parameter] })[parameter];
