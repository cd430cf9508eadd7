import type { ReactNode } from 'react';

import { OrderStatusScreen } from './OrderStatusScreen';
import type { PlanUpdate } from './usePlanUpdate';

interface PlanEditUpdateScreenProps {
  planUpdate: Pick<PlanUpdate, 'orderWait'>;
  /** Taken down while the plan is built: keep the runner's choices in the screen around. */
  children: ReactNode;
}

/** Stands around a screen that edits the plan: shows the wait, a failed build and the alert of a limit. */
export function PlanEditUpdateScreen({ planUpdate, children }: PlanEditUpdateScreenProps) {
  return <OrderStatusScreen {...planUpdate.orderWait}>{children}</OrderStatusScreen>;
}
