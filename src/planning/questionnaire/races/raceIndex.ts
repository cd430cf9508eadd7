import { clock } from '@/platform/clock';
import { addDays, calendarDay, dayOf, mondayOf, weeksBetween } from '@/services/calendarDay';

/** One race in the server's list of all races. */
export interface RaceIndexEntry {
  /** Its second part, after a "_", names the event. */
  id: string;
  name: string;
  city?: string | null;
  country?: string | null;
  date: string;
  distance?: string | null;
  keywords?: (string | null)[] | null;
  usersRegistered?: number | null;
  imageLowResUrl?: string | null;
}

/** The races of one event in one week. The first stands for them all. */
export type RaceGroup<Race = RaceIndexEntry> = [Race, ...Race[]];

type RaceIndex = Record<string, Partial<RaceIndexEntry> | null>;

export type IndexFiles = readonly ({ filename?: string | null; content?: string | null } | null)[] | null | undefined;

export const readRaceIndex = (files: IndexFiles): RaceIndex =>
  JSON.parse(files?.find((file) => file?.filename === 'name.store')?.content || '{}');

/** On the phone's calendar. Weeks begin on Monday; the first holds 1 January. */
function weekAndYearOf(date: string): string {
  const day = dayOf(new Date(date));
  const newYear = calendarDay(parseInt(addDays(mondayOf(day), 6)), 1, 1);
  return `${weeksBetween(newYear, day) + 1}_${parseInt(day)}`;
}

/** Thousands of races share a few hundred dates, so those that were worked out can be handed in. */
export function generateRaceGroupKey(
  { id, date }: Pick<RaceIndexEntry, 'id' | 'date'>,
  weeks = new Map<string, string>(),
): string {
  if (!weeks.has(date)) weeks.set(date, weekAndYearOf(date));
  return `${id.split('_')[1]}_${weeks.get(date)}`;
}

const isSound = (entry: RaceIndex[string]): entry is RaceIndexEntry =>
  [entry?.id, entry?.name, entry?.date].every((field) => typeof field === 'string');

/** The races still to come, in the order of the index. */
export function generateRaceGroups(index: RaceIndex): RaceGroup[] {
  const now = clock.now();
  const groups = new Map<string, RaceGroup>();
  const weeks = new Map<string, string>();
  for (const entry of Object.values(index)) {
    if (!isSound(entry) || !(Date.parse(entry.date) >= now)) continue;
    const key = generateRaceGroupKey(entry, weeks);
    const group = groups.get(key);
    if (group) group.push(entry);
    else groups.set(key, [entry]);
  }
  return [...groups.values()];
}
