import { RaceTerrain, Terrain } from '@/api/enums';

export const DEFAULT_V2_TERRAIN = Terrain.Flat;

/** A plan's "HILLY" is a race's "Hilly". */
export const terrainsAreEqual = (a: Terrain | RaceTerrain, b: Terrain | RaceTerrain): boolean =>
  a.toLowerCase() === b.toLowerCase();

export const mapTerrainToRaceTerrain = (terrain: Terrain): RaceTerrain | undefined =>
  Object.values(RaceTerrain).find((raceTerrain) => raceTerrain.toUpperCase() === terrain);

export const mapTerrainsToRaceTerrainList = (terrains: readonly Terrain[]): RaceTerrain[] =>
  terrains.flatMap((terrain) => mapTerrainToRaceTerrain(terrain) ?? []);
