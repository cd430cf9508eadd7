/*
 * Holds the fixed table of big races and turns its rows into RaceEvent objects, each with a key
 * made from name and city. An event has no date of its own, just a month and a Sunday, from which
 * the day is worked out for whichever year is asked for. The metres per length serve both as the
 * list of allowed lengths and as the measure by which an event's climb is shared out among its
 * distances.
 */
import type { RaceTerrain } from '../../src/api/enums.ts';

export interface RaceEvent {
  /** Part of every race's id; never contains "_". */
  key: string;
  name: string;
  city: string;
  country: string;
  /** From 1. */
  month: number;
  /** Which Sunday of the month. */
  sunday: number;
  distances: RaceLength[];
  terrain: RaceTerrain;
  /**
   * Metres gained over the longest of the distances; shorter ones get their share. With 420 for a
   * half marathon, the 10 km beside it has 420 * 10,000 / 21,097, so 199.
   */
  climb: number;
  participants: number;
  keywords?: string[];
  /** For events that share one. */
  picture?: string;
  /** Little is known of it: no picture, no website, and its length by the label alone. */
  isSketchy?: boolean;
}

export const RACE_METRES = {
  '3km': 3000,
  '5km': 5000,
  '10km': 10_000,
  '12.5km': 12_500,
  '10 Mile': 16_093,
  'Half Marathon': 21_097,
  '30km': 30_000,
  Marathon: 42_195,
  '50km': 50_000,
  '100km': 100_000,
};

export type RaceLength = keyof typeof RACE_METRES;

type Entry = [
  name: string,
  city: string,
  country: string,
  month: number,
  sunday: number,
  distances: RaceLength[],
  terrain: RaceTerrain,
  climb: number,
  participants: number,
  keywords?: string[],
];

/**
 * The Sunday stays within 1 to 4, since a fifth one would fall into the next month in some years.
 * Name and city together must give a key of their own, as races are looked up by it.
 */
const LIST: Entry[] = [
  ['Riverside Run', 'London', 'GB', 3, 2, ['Half Marathon', '10km'], 'Flat', 60, 16_000],
  ['Capital Marathon', 'London', 'GB', 4, 4, ['Marathon'], 'Flat', 120, 42_000, ['lcm']],
  ['Seven Hills Run', 'Sheffield', 'GB', 5, 3, ['Half Marathon', '10km'], 'Hilly', 420, 6000],
  ['Harbour Run', 'Bristol', 'GB', 9, 3, ['Half Marathon', '10km'], 'Rolling', 130, 12_000],
  ['Castle Marathon', 'Edinburgh', 'GB', 5, 4, ['Marathon', 'Half Marathon'], 'Rolling', 240, 15_000],
  ['Moorland Ultra', 'Leeds', 'GB', 6, 2, ['50km'], 'Hilly', 1500, 900],
  ['Lakeshore Marathon', 'Chicago', 'US', 10, 2, ['Marathon'], 'Flat', 80, 45_000, ['lsm']],
  ['Bay Bridge Run', 'San Francisco', 'US', 7, 4, ['Half Marathon', '5km'], 'Hilly', 310, 14_000],
  ['Five Boroughs Half', 'New York', 'US', 3, 3, ['Half Marathon'], 'Rolling', 180, 25_000, ['nyc']],
  ['Desert Sunrise Run', 'Phoenix', 'US', 1, 3, ['Marathon', 'Half Marathon', '10km'], 'Flat', 70, 9000],
  ['Potomac Ten', 'Washington', 'US', 4, 1, ['10 Mile', '5km'], 'Flat', 90, 17_000],
  ['Gateway Marathon', 'Berlin', 'DE', 9, 4, ['Marathon'], 'Flat', 75, 47_000],
  ['Elbe Run', 'Hamburg', 'DE', 6, 4, ['Half Marathon', '10km'], 'Flat', 85, 11_000],
  ['Boulevard Marathon', 'Paris', 'FR', 4, 2, ['Marathon'], 'Rolling', 210, 50_000],
  ['Canal Ring Run', 'Amsterdam', 'NL', 10, 3, ['Marathon', 'Half Marathon'], 'Flat', 40, 20_000],
  ['Emerald Run', 'Dublin', 'IE', 10, 4, ['Marathon', 'Half Marathon'], 'Rolling', 230, 18_000],
  ['Sunrise Coast Run', 'Sydney', 'AU', 9, 3, ['Marathon', 'Half Marathon', '10km'], 'Moderate', 320, 24_000],
  ['Two Oceans Run', 'Cape Town', 'ZA', 4, 3, ['50km', 'Half Marathon'], 'Hilly', 700, 13_000],
];

/**
 * Accents are split off by NFD and then dropped with everything but a to z and the hyphen, so
 * "München Lantern Run" becomes "munchen-lantern-run". That also removes "_", which separates the
 * parts of a race's id. A name that begins with its city doesn't get it twice.
 */
export const keyOf = ({ name, city }: Pick<RaceEvent, 'name' | 'city'>) =>
  (name.startsWith(city) ? name : `${name} ${city}`)
    .toLowerCase()
    .normalize('NFD')
    .replaceAll(' ', '-')
    .replace(/[^a-z-]/g, '');

/** The big ones. */
export const EVENTS: RaceEvent[] = LIST.map(
  ([name, city, country, month, sunday, distances, terrain, climb, participants, keywords]) => ({
    key: keyOf({ name, city }),
    name,
    city,
    country,
    month,
    sunday,
    distances,
    terrain,
    climb,
    participants,
    keywords,
  }),
);
