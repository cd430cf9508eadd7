export { withScreenBoundary as tabLayout } from './ScreenBoundary';
