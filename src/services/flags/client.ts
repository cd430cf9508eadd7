import { buildConfig } from '@/platform/buildConfig';
import { createFlagsClient } from '@/platform/flags';

import { getStringFromMkkvStorage, USER_ID } from '../store';
import { ExperimentActivationParameter } from './keys';
import type { ExperimentsUser, FeatureFlags } from './types';

/** The last run's user, so that a signed-in runner sees their own app from the first frame. */
const userID = getStringFromMkkvStorage(USER_ID);

export const flagsClient = createFlagsClient({
  sdkKey: buildConfig('STATSIG_CLIENT_SDK_KEY') ?? '',
  user: userID ? { userID } : {},
  environment: buildConfig('STATSIG_DEVELOPMENT_ENV'),
});

async function updateFeatureFlagUser(update: ExperimentsUser): Promise<void> {
  const current = flagsClient.user();
  const isSame = update.userID === current.userID && update.custom?.kelvoLabsUser === current.custom?.kelvoLabsUser;
  if (isSame) return;
  const next = { ...current, ...update };
  await flagsClient.prefetch(next);
  flagsClient.switchUser(next);
}

/** Built anew whenever the values change: readers then redraw. */
export const readFlags = (): FeatureFlags => ({
  evaluate: ({ flag }) => flagsClient.gate(flag),
  evaluateExperimentFlag: ({ flag, activationParameter = ExperimentActivationParameter.IS_ENABLED }) =>
    Boolean(flagsClient.experiment(flag, activationParameter)),
  evaluateExperimentParameters: ({ flag, activationParameter, defaultValue }) =>
    (flagsClient.experiment(flag, activationParameter) ?? defaultValue) as typeof defaultValue,
  evaluateLayer: ({ layerName, parameters }) =>
    Object.fromEntries(parameters.map((name) => [name, Boolean(flagsClient.layer(layerName, name))])) as never,
  evaluateParameterStore: ({ parameterStore, parameter, parameterDefaultValue = '' }) =>
    (flagsClient.store(parameterStore, parameter) ?? parameterDefaultValue) as never,
  logFeatureFlagEvent: flagsClient.logEvent,
  updateFeatureFlagUser,
});
