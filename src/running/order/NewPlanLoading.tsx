import { lazy, Suspense } from 'react';

const OrderLoadingScreen = lazy(async () => ({ default: (await import('./OrderLoadingScreen')).OrderLoadingScreen }));

/** Stands where the weeks of a new plan will be, for a runner who has started the app again before it was built. */
export function NewPlanLoading() {
  return (
    <Suspense>
      <OrderLoadingScreen updating={false} longLoadingScreen />
    </Suspense>
  );
}
