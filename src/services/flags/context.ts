import { createContext, useContext } from 'react';

import type { FeatureFlags } from './types';

const everythingOff: FeatureFlags = {
  evaluate: () => false,
  evaluateExperimentFlag: () => false,
  evaluateExperimentParameters: ({ defaultValue }) => defaultValue,
  evaluateLayer: ({ parameters }) => Object.fromEntries(parameters.map((name) => [name, false])) as never,
  evaluateParameterStore: ({ parameterDefaultValue = '' }) => parameterDefaultValue as never,
  logFeatureFlagEvent() {},
  async updateFeatureFlagUser() {},
};

export const FeatureFlagsContext = createContext(everythingOff);

export const useFeatureFlags = (): FeatureFlags => useContext(FeatureFlagsContext);
