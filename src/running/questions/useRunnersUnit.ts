import type { UnitOfMeasurementV2 } from '@/api/enums';
import { useGetRecordActivityUserInfoQuery } from '@/api/generated/account';
import { getDefaultUom } from '@/text/units';

/**
 * The runner's unit from whichever answer has brought it, at once: a screen whose own request is on its way would begin
 * with the phone's. Who has not chosen any has the other one.
 */
export const useRunnersUnit = (unchosen?: UnitOfMeasurementV2): UnitOfMeasurementV2 =>
  useGetRecordActivityUserInfoQuery().data?.userProfile?.unitOfMeasurementV2 ?? unchosen ?? getDefaultUom();
