export type { PlanLimit } from './LimitAlert';
export { OrderLoadingScreen, orderLoadingScreenTestIDs } from './OrderLoadingScreen';
export { type OrderStatusId, OrderStatusScreen } from './OrderStatusScreen';
export { PROGRESS_SPEED_UP_PAUSE } from './waitForOrder';
