import { useGetRecordSettingsQuery, useUpdateRecordSettingsMutation } from '@/api';
import { logger } from '@/services/logger';
import { getDefaultUom } from '@/text/units';

import { type RecordSettings, recordSettingsOf } from './recordSettings';

/** A change shows at once, to a run in progress too, and is taken back if the server doesn't get it. */
export function useRecordSettings() {
  const profile = useGetRecordSettingsQuery({ fetchPolicy: 'cache-and-network' }).data?.userProfile;
  const [update] = useUpdateRecordSettingsMutation();
  const settings = recordSettingsOf(profile);

  function change(input: Partial<RecordSettings>) {
    update({
      variables: { input },
      optimisticResponse: {
        updateRecordSettings: { __typename: 'User', id: profile?.id ?? '', ...settings, ...input },
      },
      refetchQueries: ['GetUserRecordSettings'],
    }).catch((error: unknown) => logger.warn('A recording setting was not changed', error));
  }

  return { settings, unit: profile?.unitOfMeasurementV2 ?? getDefaultUom(), change };
}
