import type { RaceTerrain, UnitOfMeasurementV2 } from '@/api/enums';

import { OLD_TERRAIN_DEFINITION_BOUNDS, TERRAIN_DEFINITION_BOUNDS } from '../constants/terrain';

const system = (uom: UnitOfMeasurementV2) => (uom === 'KILOMETERS' ? 'metric' : 'imperial');
const climbUnit = (uom: UnitOfMeasurementV2) => (uom === 'KILOMETERS' ? 'm/km' : 'ft/mi');
const bounds = (uom: UnitOfMeasurementV2) => TERRAIN_DEFINITION_BOUNDS[system(uom)];
const oldFlatBounds = (uom: UnitOfMeasurementV2) => String(OLD_TERRAIN_DEFINITION_BOUNDS[system(uom)].flat);

export const whatTerrainGoal = {
  title: 'Choose how hilly your training and race will be',
  subtitle: 'Choose the type of terrain you want to train for',
  updateBtn: 'Update',
  ftPerMiOrMPerKm: climbUnit,
  flat: 'Flat',
  rolling: 'Rolling',
  moderate: 'Moderate',
  hilly: 'Hilly',
  oldFlatBounds,
  newFlatBounds: (uom: UnitOfMeasurementV2) => String(bounds(uom).flat),
  rollingBounds: (uom: UnitOfMeasurementV2) => String(bounds(uom).rolling),
  moderateBounds: (uom: UnitOfMeasurementV2) => String(bounds(uom).moderate),
  options: (uom: UnitOfMeasurementV2, showsRolling: boolean) => {
    const unit = climbUnit(uom);
    const { flat, rolling, moderate } = bounds(uom);
    // Without rolling terrain, flat routes reach a little higher and moderate ones begin there.
    const flatBound = showsRolling ? flat : oldFlatBounds(uom);
    const moderateFrom = showsRolling ? rolling : oldFlatBounds(uom);
    return {
      flatInfo: `No hill workouts as part of your training.\nRecommended if there is less than ${flatBound}${unit} of elevation gain for your race.`,
      rollingInfo: `Some hill workouts as part of your training.\nRecommended if there is between ${flat}${unit} and ${rolling}${unit} of elevation gain for your race.`,
      moderateInfo: `More hill workouts as part of your training.\nRecommended if there is between ${moderateFrom}${unit} and ${moderate}${unit} of elevation gain for your race.`,
      hillyInfo: `Lots of hill workouts as part of your training.\nRecommended if there is more than ${moderate}${unit} of elevation gain for your race.`,
      disabled: (terrain: RaceTerrain) =>
        `Your active plan does not support ${terrain.toLowerCase()} terrain. Start a new plan to change to this terrain!`,
    };
  },
};
