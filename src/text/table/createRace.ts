import type { RaceTerrain, Terrain, UnitOfMeasurementV2 } from '@/api/enums';

import { TERRAIN_DEFINITION_BOUNDS } from '../constants/terrain';
import { capitalise } from '../words';
import { common } from './common';

interface UnitChoice {
  uom: UnitOfMeasurementV2;
  useFullUnit: boolean;
}

const mOrFt = ({ uom, useFullUnit }: UnitChoice): string =>
  uom === 'KILOMETERS' ? (useFullUnit ? common.meters : common.m) : useFullUnit ? common.feet : common.ft;

const kmOrMi = ({ uom, useFullUnit }: UnitChoice): string => {
  if (uom === 'KILOMETERS') return common.km;
  return useFullUnit ? common.mile : common.mi;
};

const raceOrRun = (isRace: boolean) => (isRace ? 'race' : 'run');

/** "meters of elevation per km" */
const climbPerDistance = (uom: UnitOfMeasurementV2) =>
  `${mOrFt({ uom, useFullUnit: true })} of elevation per ${kmOrMi({ uom, useFullUnit: true })}`;

export const createRace = {
  title: 'Add new race',
  subtitle: 'Create a new race. This will help when building your plan',
  inputs: {
    raceName: 'Race Name',
    raceNamePlaceholder: "What's the name of your race?",
    city: 'City',
    cityPlaceholder: 'What city is the race in?',
    country: 'Country',
    searchCountry: 'Search country',
    date: 'Race Date',
    customDistance: 'Custom Distance',
    customDistancePlaceholder: '10',
    customDistanceUnit: 'Units',
  },
  distance: 'Distance',
  terrain: 'Terrain',
  submit: 'Add',
  terrainModal: {
    title: 'Terrain',
    body: 'The race terrain type will govern how you train throughout your plan.',
    moreThan: 'more than',
    lessThan: 'less than',
    to: 'to',
    unknownAmount: 'an unknown amount',
    suggestionDescription: (uom: UnitOfMeasurementV2, distance: number, terrain: Terrain) => {
      const climb = getTerrainDistance(terrain, distance, uom);
      const unit = climb === createRace.terrainModal.unknownAmount ? '' : mOrFt({ uom, useFullUnit: false });
      return `For your ${distance}${kmOrMi({ uom, useFullUnit: false })} long run today, we suggest you aim for ${climb}${unit} of elevation gain.`;
    },
    matchesDescription: (terrain: RaceTerrain | Terrain) =>
      `This matches the ${terrain.toLowerCase()} elevation profile of your race.`,
    flat: 'Flat',
    flatDescription: (isRace: boolean, uom: UnitOfMeasurementV2, bound: number) =>
      `A ${raceOrRun(isRace)} is described as flat if it has less than ${bound} ${climbPerDistance(uom)}.`,
    rolling: 'Rolling',
    moderate: 'Moderate',
    moderateOrRollingDescription: (
      isRace: boolean,
      isModerate: boolean,
      uom: UnitOfMeasurementV2,
      lower: number,
      upper: number,
    ) =>
      `A ${raceOrRun(isRace)} is described as ${isModerate ? 'moderate' : 'rolling'} if it has between ${lower} and ${upper} ${climbPerDistance(uom)}.`,
    hilly: 'Hilly',
    hillyDescription: (isRace: boolean, uom: UnitOfMeasurementV2, bound: number) =>
      `A ${raceOrRun(isRace)} is hilly if it has more than ${bound} ${climbPerDistance(uom)}.`,
    terrainLongRun: (terrain: Terrain) => `${capitalise(terrain)} Long Run`,
    submit: 'Done',
    mOrFt,
    kmOrMi,
  },
};

/** The climb that suits a run of this distance and terrain; its last unit is left to the sentence around it. */
export function getTerrainDistance(terrain: Terrain, distance: number, uom: UnitOfMeasurementV2): string {
  const words = createRace.terrainModal;
  const bounds = TERRAIN_DEFINITION_BOUNDS[uom === 'KILOMETERS' ? 'metric' : 'imperial'];
  const climb = (bound: number) => Math.round(distance * bound);
  const range = (from: number, to: number) =>
    `${climb(from)}${mOrFt({ uom, useFullUnit: false })} ${words.to} ${climb(to)}`;

  if (terrain === 'FLAT') return `${words.lessThan} ${climb(bounds.flat)}`;
  if (terrain === 'ROLLING') return range(bounds.flat, bounds.rolling);
  if (terrain === 'MODERATE') return range(bounds.rolling, bounds.moderate);
  return terrain === 'HILLY' ? `${words.moreThan} ${climb(bounds.moderate)}` : words.unknownAmount;
}
