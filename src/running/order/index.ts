export type { PlanUpdateLimit } from './LimitAlert';
export { OrderLoadingScreen } from './OrderLoadingScreen';
export { OrderStatusScreen } from './OrderStatusScreen';
export { type OrderStatusId, type OrderWait, useOrderWait } from './useOrderWait';
export { PROGRESS_SPEED_UP_PAUSE } from './waitForOrder';
export { PlanEditUpdateScreen } from './PlanEditUpdateScreen';
export { usePlanChange, usePlanUpdate } from './usePlanUpdate';
