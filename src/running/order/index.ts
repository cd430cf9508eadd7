export type { PlanUpdateLimit } from './LimitAlert';
export { OrderLoadingScreen, orderLoadingScreenTestIDs } from './OrderLoadingScreen';
export { OrderStatusScreen } from './OrderStatusScreen';
export { type OrderStatusId, type OrderWait, useOrderWait } from './useOrderWait';
export { PROGRESS_SPEED_UP_PAUSE } from './waitForOrder';
export { PlanEditUpdateScreen } from './PlanEditUpdateScreen';
export { type PlanUpdate, usePlanChange, usePlanUpdate } from './usePlanUpdate';
