export { useFeatureFlags } from './context';
export * from './keys';
export type * from './types';
