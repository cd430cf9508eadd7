import type { ExperimentFlag, FeatureFlag, Layer, LayerParameter, ParameterStore } from './keys';

export interface ExperimentsUser {
  userID?: string;
  email?: string;
  custom?: { kelvoLabsUser?: boolean };
}

/** Every read is answered at once, from the values the client holds. */
export interface FeatureFlags {
  evaluate(read: { flag: FeatureFlag }): boolean;
  evaluateExperimentFlag(read: { flag: ExperimentFlag; activationParameter?: string }): boolean;
  evaluateExperimentParameters<T>(read: { flag: ExperimentFlag; activationParameter: string; defaultValue: T }): T;
  evaluateLayer<P extends LayerParameter>(read: { layerName: Layer; parameters: readonly P[] }): Record<P, boolean>;
  evaluateParameterStore<T = string>(read: {
    parameterStore: ParameterStore;
    parameter: string;
    parameterDefaultValue?: T;
  }): T;
  logFeatureFlagEvent(name: string, value?: string | number, metadata?: Record<string, unknown>): void;
  updateFeatureFlagUser(update: ExperimentsUser): Promise<void>;
}
