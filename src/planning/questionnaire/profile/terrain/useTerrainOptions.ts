/*
 * Collects the theme, the Rolling flag and the runner's unit from hooks and passes them to
 * `createTerrainOptions`. That function stays free of hooks, so its test and other screens can
 * call it with plain values.
 */
import type { RaceTerrain } from '@/api/enums';
import { useRunnersUnit } from '@/running/questions/useRunnersUnit';
import { FeatureFlag, useFeatureFlags } from '@/services/flags';
import { useTheme } from '@/ui/theme';

import { createTerrainOptions } from './createTerrainOptions';

/** The terrains, described in the runner's unit. */
export function useTerrainOptions(allowedTerrains?: RaceTerrain[]) {
  const theme = useTheme();
  const shouldDisplayRolling = useFeatureFlags().evaluate({ flag: FeatureFlag.ROLLING_TERRAIN });
  const uom = useRunnersUnit();
  return createTerrainOptions({ theme, allowedTerrains, shouldDisplayRolling, uom });
}
