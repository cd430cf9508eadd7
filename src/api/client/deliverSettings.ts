import { UpdateRecordSettingsDocument, UpdateUomSpeedTargetDocument } from '../generated/account';
import { GetUserUomDocument } from '../generated/order';
import type { AppClient } from './AppClient';
import type { UnsentSettings } from './unsentSettings';

/** Apart from what keeps them, for which the first screen waits. */
export async function deliverSettings(
  client: AppClient,
  { unitOfMeasurementV2, speedTarget, ...input }: UnsentSettings,
  forget: (sent: UnsentSettings) => void,
): Promise<void> {
  if (Object.keys(input).length > 0) {
    await client.mutate({ mutation: UpdateRecordSettingsDocument, variables: { input } });
  }
  if (unitOfMeasurementV2 ?? speedTarget) {
    // The server takes both together, and the other one may have been changed on another phone.
    const { data } = await client.query({ query: GetUserUomDocument, fetchPolicy: 'network-only' });
    const { unitOfMeasurementV2: uom, speedTarget: target } = data?.userProfile ?? {};
    if (uom && target) {
      await client.mutate({
        mutation: UpdateUomSpeedTargetDocument,
        variables: { input: { uom, speedTarget: target } },
      });
    }
    forget({ unitOfMeasurementV2, speedTarget });
  }
  // Some of them change the workouts, too.
  void client.refetch(['GetUserRecordSettings', 'GetWeekDetail', 'GetAppleWatchWorkouts']);
}
