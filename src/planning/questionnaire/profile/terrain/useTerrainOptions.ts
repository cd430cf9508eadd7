import { useGetUserUomQuery } from '@/api';
import type { RaceTerrain } from '@/api/enums';
import { createTerrainOptions } from '@/running/questions/createTerrainOptions';
import { FeatureFlag, useFeatureFlags } from '@/services/flags';
import { getDefaultUom } from '@/text/units';
import { useTheme } from '@/ui/theme';

/** The terrains, described in the runner's unit. */
export function useTerrainOptions(allowedTerrains?: RaceTerrain[]) {
  const theme = useTheme();
  const shouldDisplayRolling = useFeatureFlags().evaluate({ flag: FeatureFlag.ROLLING_TERRAIN });
  const uom = useGetUserUomQuery().data?.userProfile?.unitOfMeasurementV2 ?? getDefaultUom();
  return createTerrainOptions({ theme, allowedTerrains, shouldDisplayRolling, uom });
}
