import { useState } from 'react';

import { useDisableOrderMutation } from '@/api';
import { ErrorMessage } from '@/running/questions/ErrorMessage';
import { logger } from '@/services/logger';
import { strings } from '@/text';
import { AppAlertModalV2 } from '@/ui/AppAlertModalV2';

import { planEditRecentPlansScreenTestIDs } from '../../cards/PlanTouchable';

interface DeletePlanAlertProps {
  /** Open while there is one. */
  orderId?: string;
  /** Of this plan. The answer to its deletion may come after the question about another one. */
  onClose: (orderId?: string) => void;
}

export function DeletePlanAlert({ orderId, onClose }: DeletePlanAlertProps) {
  const [disableOrder, { loading }] = useDisableOrderMutation({ refetchQueries: ['AllOrders'] });
  // The mutation's own error may be that of the plan before.
  const [failedId, setFailedId] = useState<string>();
  const texts = strings.planEditRecentPlansScreen;

  const remove = () => {
    if (!orderId) return;
    setFailedId(undefined);
    disableOrder({ variables: { input: { disable: true, orderId } } }).then(
      () => onClose(orderId),
      (failure: unknown) => {
        logger.info('Failed to remove plan', failure);
        setFailedId(orderId);
      },
    );
  };

  const close = () => {
    setFailedId(undefined);
    onClose(orderId);
  };

  return (
    <AppAlertModalV2
      testID={planEditRecentPlansScreenTestIDs.confirmDeleteDialog}
      isOpen={!!orderId}
      onClose={close}
      title={texts.deleteTitle}
      message={texts.deleteMessage}
      confirmBtn={{
        text: texts.confirmBtn,
        type: 'errorOutline',
        loading,
        onPress: remove,
        trackingEvent: { name: 'Remove plan pressed' },
      }}
      secondaryBtn={{
        text: texts.secondaryBtn,
        trackingEvent: { name: 'Closed alert to remove plan' },
      }}
    >
      <ErrorMessage error={!!orderId && failedId === orderId} />
    </AppAlertModalV2>
  );
}
