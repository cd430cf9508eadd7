/*
 * Uploads one activity to Strava at a press and then fetches the activity again, so that its page
 * learns of the upload. While the request runs the button shows it is loading, and after a success
 * it stays disabled. A failure leaves no data behind, so the button can be pressed again.
 */
import type { StyleProp, ViewStyle } from 'react-native';

import { useAppClient, useSyncActivityToStravaMutation } from '@/api';
import { explainFailure } from '@/running/activity/explainFailure';
import { TrackingEventType } from '@/services/analytics';
import { logger } from '@/services/logger';
import { strings } from '@/text';
import { AppButton } from '@/ui/AppButton';
import { Icon } from '@/ui/Icon';

import { notify } from '../notify';

interface StravaSyncButtonProps {
  activityId: string;
  /**
   * Only chooses the wording of the button.
   */
  isRun: boolean;
  containerStyle?: StyleProp<ViewStyle>;
}

export function StravaSyncButton({ activityId, isRun, containerStyle }: StravaSyncButtonProps) {
  const client = useAppClient();
  const [sync, { data, loading }] = useSyncActivityToStravaMutation({
    variables: { input: { activityId } },
    refetchQueries: ['GetFullActivity'],
  });

  // The log gets the raw error, the user a text that explainFailure works out for this activity.
  // It has to be awaited first, as the toast needs the finished text.
  async function reportFailure(error: unknown) {
    logger.info('Failed to sync activity to Strava', error);
    notify(await explainFailure(client, activityId, error, strings.activitySummary.stravaSyncErrorMsg));
  }

  return (
    <AppButton
      type="secondary"
      iconLeft={<Icon name="cloudUpload" />}
      loading={loading}
      // Until the refreshed activity takes the button away, or a second press would upload the run twice.
      disabled={!!data}
      onPress={() => sync().catch(reportFailure)}
      trackingEvent={{
        name: 'Sync previous run to strava pressed',
        type: TrackingEventType.EVENT,
        properties: { activityId },
      }}
      containerStyle={containerStyle}
    >
      {strings.trainDayDetailScreen.stravaSyncBtn(isRun)}
    </AppButton>
  );
}
