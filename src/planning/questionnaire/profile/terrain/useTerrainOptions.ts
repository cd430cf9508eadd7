import type { RaceTerrain, UnitOfMeasurementV2 } from '@/api/enums';
import { useRunnersUnit } from '@/running/questions/useRunnersUnit';
import { FeatureFlag, useFeatureFlags } from '@/services/flags';
import { useTheme } from '@/ui/theme';

import { createTerrainOptions } from './createTerrainOptions';

interface TerrainQuestion {
  allowedTerrains?: RaceTerrain[];
  /** Stands on the way here, so hills are described in it until the runner has chosen a unit. */
  distanceGoalUnit?: UnitOfMeasurementV2;
}

/** The terrains, described in the runner's unit. */
export function useTerrainOptions({ allowedTerrains, distanceGoalUnit }: TerrainQuestion) {
  const theme = useTheme();
  const shouldDisplayRolling = useFeatureFlags().evaluate({ flag: FeatureFlag.ROLLING_TERRAIN });
  const uom = useRunnersUnit(distanceGoalUnit);
  return createTerrainOptions({ theme, allowedTerrains, shouldDisplayRolling, uom });
}
