/*
 * Decides which optional onboarding pages a runner gets, by reading one parameter of an experiment
 * layer for each. One shared check serves both a plain function, which is handed the flags, and a
 * set of hooks that fetch them.
 */
import { isIOS } from '@/platform/device';
import { type FeatureFlags, Layer, LayerParameter, useFeatureFlags } from '@/services/flags';

type Layers = Pick<FeatureFlags, 'evaluateLayer'>;

/** The optional pages are tried on iOS only. Reading a layer counts the runner into its experiment, so it comes last. */
const isOn = (flags: Layers, layerName: Layer, parameter: LayerParameter, isExcluded: boolean): boolean =>
  !isExcluded && isIOS() && flags.evaluateLayer({ layerName, parameters: [parameter] })[parameter];

/**
 * Only new users can see it; for others the answer is false without the layer being read.
 */
export const showsTestimonial = (flags: Layers, isNewUser: boolean): boolean =>
  isOn(flags, Layer.ONBOARDING, LayerParameter.TESTIMONIAL, !isNewUser);

/**
 * Makes a hook for one page. Exclusion is an argument, so callers can call the hook at each
 * render, as React requires, and still keep a runner out of the experiment.
 */
const experiment = (layerName: Layer, parameter: LayerParameter) =>
  function useExperiment({ isExcluded }: { isExcluded: boolean }): boolean {
    return isOn(useFeatureFlags(), layerName, parameter, isExcluded);
  };

export const useSocialProofExp = experiment(Layer.ONBOARDING, LayerParameter.SOCIAL_PROOF);
export const useDateOfBirthExp = experiment(Layer.AGE_AND_GENDER, LayerParameter.DATE_OF_BIRTH_SCREEN);
export const useOptionalDateOfBirthExp = experiment(Layer.AGE_AND_GENDER, LayerParameter.DATE_OF_BIRTH_OPTIONAL_SCREEN);
export const useGenderExp = experiment(Layer.AGE_AND_GENDER, LayerParameter.GENDER_SCREEN);
export const useOptionalGenderExp = experiment(Layer.AGE_AND_GENDER, LayerParameter.GENDER_OPTIONAL_SCREEN);
