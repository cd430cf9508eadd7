import type { ReactNode } from 'react';

import { OrderStatus } from '@/api/enums';
import { strings } from '@/text';
import { AppErrorScreen } from '@/ui/AppErrorScreen';
import { AppModal } from '@/ui/AppModal';

import { LimitAlert } from './LimitAlert';
import { OrderLoadingScreen } from './OrderLoadingScreen';
import type { OrderWait } from './useOrderWait';

interface OrderStatusScreenProps extends Pick<
  OrderWait,
  'orderStatusId' | 'showLimitModal' | 'speedUpProgress' | 'leave'
> {
  /** Says that a plan is rebuilt. */
  updating?: boolean;
  /** Covers the whole window; otherwise only the content's place. */
  modal?: boolean;
  /** For a new plan, which takes five times as long. */
  longLoadingScreen?: boolean;
  children?: ReactNode;
}

/** Shows a `useOrderWait`: stands around a screen that changes the plan, and takes its place until the new one is built. */
export function OrderStatusScreen({
  orderStatusId: { status },
  showLimitModal,
  updating = true,
  modal = true,
  longLoadingScreen = false,
  speedUpProgress,
  leave,
  children,
}: OrderStatusScreenProps) {
  const isComplete = status === OrderStatus.Complete;
  const isPending = !isComplete && status !== OrderStatus.Failed;

  const { failed, failedMessage, loadingStages } = strings.orderStatusScreen;
  const loading = (
    <OrderLoadingScreen
      updating={updating}
      longLoadingScreen={longLoadingScreen}
      // The bar stays full while the layer fades out.
      progressSpeedUp={speedUpProgress || isComplete}
      onLeave={leave}
    />
  );

  return (
    <>
      {isComplete && children}
      {status === OrderStatus.Failed && <AppErrorScreen title={failed} message={failedMessage} />}
      {modal ? (
        <AppModal isOpen={isPending} label={loadingStages.stage1(updating)} onRequestClose={leave}>
          {loading}
        </AppModal>
      ) : (
        isPending && loading
      )}
      {showLimitModal && <LimitAlert key={showLimitModal} limit={showLimitModal} isHidden={!isComplete} />}
    </>
  );
}
