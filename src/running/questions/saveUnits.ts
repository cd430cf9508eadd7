import {
  type AppClient,
  GetUserUomDocument,
  UpdateUomSpeedTargetDocument,
  type UpdateUomSpeedTargetInput,
} from '@/api';
import { isUnanswered, keepSettings } from '@/api/client/unsentSettings';
import { getDefaultUom } from '@/text/units';

/** The server takes both together. What wasn't chosen here may have been changed on another phone, so it is read first. */
async function send(client: AppClient, chosen: Partial<UpdateUomSpeedTargetInput>): Promise<void> {
  const { data } = await client.query({ query: GetUserUomDocument, fetchPolicy: 'network-only' });
  const { unitOfMeasurementV2, speedTarget } = data?.userProfile ?? {};
  const input = {
    uom: chosen.uom ?? unitOfMeasurementV2 ?? getDefaultUom(),
    speedTarget: chosen.speedTarget ?? speedTarget ?? 'PACE',
  };
  await client.mutate({ mutation: UpdateUomSpeedTargetDocument, variables: { input } });
}

/** Without a signal they hold on this phone at once, and are sent later. */
export async function saveUnits(client: AppClient, { uom, speedTarget }: Partial<UpdateUomSpeedTargetInput>) {
  try {
    await send(client, { uom, speedTarget });
  } catch (error) {
    if (!isUnanswered(error)) throw error;
    keepSettings(client, { ...(uom && { unitOfMeasurementV2: uom }), ...(speedTarget && { speedTarget }) });
  }
}
