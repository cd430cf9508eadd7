export { useAnalytics } from './context';
export * from './types';
