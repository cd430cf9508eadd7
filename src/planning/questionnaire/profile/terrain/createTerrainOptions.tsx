/*
 * Turns the terrains into radio options and leaves some out in two different ways. Rolling
 * disappears from the list when `shouldDisplayRolling` is false, while a terrain that isn't
 * allowed stays visible but disabled, with a caption.
 */
import { RaceTerrain, type UnitOfMeasurementV2 } from '@/api/enums';
import type { IconRadioOption } from '@/running/questions/CustomIconRadioGroup';
import { RACE_TERRAIN_ICON_MAP } from '@/running/terrain/RACE_TERRAIN_ICON_MAP';
import { strings } from '@/text';
import { COLORS_V2, SPACING, type Themes } from '@/ui/theme';

interface TerrainChoice {
  theme: Themes;
  /** None, or an empty list, allows all. */
  allowedTerrains?: readonly RaceTerrain[];
  shouldDisplayRolling: boolean;
  uom: UnitOfMeasurementV2;
}

/**
 * With `shouldDisplayRolling` false and only Hilly allowed, the result has three entries: Flat and
 * Moderate disabled, Hilly open.
 */
export function createTerrainOptions({
  theme,
  allowedTerrains,
  shouldDisplayRolling,
  uom,
}: TerrainChoice): IconRadioOption<RaceTerrain>[] {
  const names = strings.whatTerrainGoal;
  // The descriptions depend on the Rolling flag too, so this must be the same value that the
  // filter below uses.
  const texts = names.options(uom, shouldDisplayRolling);
  return [
    { value: RaceTerrain.Flat, title: names.flat, description: texts.flatInfo },
    { value: RaceTerrain.Rolling, title: names.rolling, description: texts.rollingInfo },
    { value: RaceTerrain.Moderate, title: names.moderate, description: texts.moderateInfo },
    { value: RaceTerrain.Hilly, title: names.hilly, description: texts.hillyInfo },
  ]
    .filter(({ value }) => shouldDisplayRolling || value !== RaceTerrain.Rolling)
    .map(({ value, ...words }) => ({
      ...words,
      value,
      testID: value,
      type: 'compact',
      icon: RACE_TERRAIN_ICON_MAP({ terrain: value, size: SPACING.s24, color: COLORS_V2[theme].burntSienna }),
      ...(!!allowedTerrains?.length &&
        !allowedTerrains.includes(value) && { disabled: true, disabledCaption: texts.disabled(value) }),
    }));
}
