import { useEffect, useMemo } from 'react';

import { useGetRaceIndexConfigQuery } from '@/api';
import { attempt } from '@/services/guarded';
import { inIdlePieces } from '@/services/idlePieces';

import { generateRaceGroups, type IndexFiles, readRaceIndex } from './raceIndex';
import { searchRaceGroups, toSearchable } from './raceSearch';

/** A damaged index is an empty one: the runner can still enter their race. */
const racesOf = (files: IndexFiles) =>
  attempt('Reading the race index', () => generateRaceGroups(readRaceIndex(files)).map(toSearchable)) ?? [];

/** Loads the list of all races for one screen, and searches it on the phone. Nothing is found until it has arrived. */
export function useSearchRaces() {
  // Far too large for the cache, which is stored on the phone.
  const { data } = useGetRaceIndexConfigQuery({ fetchPolicy: 'no-cache' });
  const files = data?.getRaceIndexConfig;
  const races = useMemo(() => racesOf(files), [files]);
  // The first search takes several times as long as any later one: no key press should pay for that.
  useEffect(() => inIdlePieces(races, (some) => searchRaceGroups('marathon', some)), [races]);
  return { getRaces: (query: string, most: number) => searchRaceGroups(query, races, most) };
}
