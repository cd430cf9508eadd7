import { useDisableOrderMutation } from '@/api';
import { planEditRecentPlansScreenTestIDs } from '@/running/plan/cards/PlanTouchable';
import { ErrorMessage } from '@/running/questions/ErrorMessage';
import { logger } from '@/services/logger';
import { strings } from '@/text';
import { AppAlertModalV2 } from '@/ui/AppAlertModalV2';

interface DeletePlanAlertProps {
  /** Open while there is one. */
  orderId?: string;
  /** Of this plan. The answer to its deletion may come after the question about another one. */
  onClose: (orderId?: string) => void;
}

export function DeletePlanAlert({ orderId, onClose }: DeletePlanAlertProps) {
  const [disableOrder, { loading, error, reset }] = useDisableOrderMutation({ refetchQueries: ['AllOrders'] });
  const texts = strings.planEditRecentPlansScreen;

  const remove = () => {
    if (!orderId) return;
    disableOrder({ variables: { input: { disable: true, orderId } } }).then(
      () => onClose(orderId),
      (failure: unknown) => logger.info('Failed to remove plan', failure),
    );
  };

  const close = () => {
    // The next question is about another plan.
    reset();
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
        onPress: close,
        trackingEvent: { name: 'Closed alert to remove plan' },
      }}
    >
      <ErrorMessage error={error} />
    </AppAlertModalV2>
  );
}
