import { useAppClient, useGetRecordSettingsQuery } from '@/api';
import { saveRecordSettings } from '@/running/questions/saveSettings';
import { logger } from '@/services/logger';
import { strings } from '@/text';
import { getDefaultUom } from '@/text/units';
import { Toast } from '@/ui/Toast';

import { type RecordSettings, recordSettingsOf } from './recordSettings';

/** A change holds at once, for a run in progress too, and without a signal. What the server refuses is taken back. */
export function useRecordSettings() {
  const profile = useGetRecordSettingsQuery({ fetchPolicy: 'cache-and-network' }).data?.userProfile;
  const client = useAppClient();
  const settings = recordSettingsOf(profile);

  function change(input: Partial<RecordSettings>) {
    saveRecordSettings(client, input).catch((error: unknown) => {
      logger.warn('A recording setting was not changed', error);
      Toast.show({ type: 'error', text1: strings.common.error });
    });
  }

  return { settings, unit: profile?.unitOfMeasurementV2 ?? getDefaultUom(), change };
}
