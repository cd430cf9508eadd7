import type { ReactNode } from 'react';

import { OrderStatus } from '@/api/enums';
import { strings } from '@/text';
import { AppErrorScreen } from '@/ui/AppErrorScreen';
import { AppModal } from '@/ui/AppModal';

import { LimitAlert, type PlanLimit } from './LimitAlert';
import { OrderLoadingScreen } from './OrderLoadingScreen';
import { useOrderWait } from './useOrderWait';

/** The plan order that a screen waits for. The id is empty while it has ordered nothing. */
export interface OrderStatusId {
  status: OrderStatus;
  id: string;
}

interface OrderStatusScreenProps {
  orderStatusId: OrderStatusId;
  /** The new plan is in the cache. */
  onComplete: () => void;
  /** The server couldn't build it. */
  onError: () => void;
  /** Clear it before each request, or a repeated refusal stays unseen. */
  showLimitModal?: PlanLimit | null;
  /** Says that a plan is rebuilt. */
  updating?: boolean;
  /** Covers the whole window; otherwise only the content's place. */
  modal?: boolean;
  /** The caller does the waiting. */
  longLoadingScreen?: boolean;
  /** With the long screen: the plan is ready. */
  speedUpProgress?: boolean;
  children?: ReactNode;
}

/** Stands around a screen that changes the plan, and takes its place until the server has built the new one. */
export function OrderStatusScreen({
  orderStatusId: { status, id },
  onComplete,
  onError,
  showLimitModal,
  updating = true,
  modal = true,
  longLoadingScreen = false,
  speedUpProgress = false,
  children,
}: OrderStatusScreenProps) {
  const isComplete = status === OrderStatus.Complete;
  const isPending = !isComplete && status !== OrderStatus.Failed;
  const isReady = useOrderWait(isPending && !longLoadingScreen ? id : undefined, { onComplete, onError });

  const { failed, failedMessage, loadingStages } = strings.orderStatusScreen;
  const loading = (
    <OrderLoadingScreen
      updating={updating}
      longLoadingScreen={longLoadingScreen}
      // The bar stays full while the layer fades out.
      progressSpeedUp={longLoadingScreen ? speedUpProgress : isReady || isComplete}
    />
  );

  return (
    <>
      {isComplete && children}
      {status === OrderStatus.Failed && <AppErrorScreen title={failed} message={failedMessage} />}
      {modal ? (
        <AppModal isOpen={isPending} label={loadingStages.stage1(updating)}>
          {loading}
        </AppModal>
      ) : (
        isPending && loading
      )}
      {showLimitModal && <LimitAlert key={showLimitModal} limit={showLimitModal} isHidden={!isComplete} />}
    </>
  );
}
