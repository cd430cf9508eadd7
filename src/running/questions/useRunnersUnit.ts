import type { UnitOfMeasurementV2 } from '@/api/enums';
import { useGetRecordActivityUserInfoQuery } from '@/api/generated/account';
import { getDefaultUom } from '@/text/units';

/**
 * The runner's unit from whichever answer has brought it, at once: a screen whose own request is on its way would begin
 * with the phone's, which is for those who have not chosen any.
 */
export const useRunnersUnit = (): UnitOfMeasurementV2 =>
  useGetRecordActivityUserInfoQuery().data?.userProfile?.unitOfMeasurementV2 ?? getDefaultUom();
