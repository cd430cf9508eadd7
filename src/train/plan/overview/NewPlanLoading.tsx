import { onDemand, useOnDemand } from '@/services/onDemand';

const loadingScreen = onDemand(() => import('@/running/order/OrderLoadingScreen'));

/** Stands where the weeks of a new plan will be, for a runner who has started the app again before it was built. */
export function NewPlanLoading() {
  const OrderLoadingScreen = useOnDemand(loadingScreen)?.OrderLoadingScreen;
  return OrderLoadingScreen && <OrderLoadingScreen updating={false} longLoadingScreen />;
}
