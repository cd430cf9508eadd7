/*
 * Serves races from two sources: the fixed events, whose races are worked out anew on every
 * request, and those that runners entered, which are stored. The id tells how to find a race
 * again: for an event it holds key, length and year or day, so nothing needs storing; otherwise it
 * is looked up in the table. The index for the phone joins the coming races with the runner's own.
 */
import type { Objects } from '../../src/api/generated/resolvers.ts';
import type { CreateRaceInput } from '../../src/api/generated/types.ts';
import { addDays, calendarDay, parseDay, weekdayOf } from '../../src/services/calendarDay.ts';
import { pictureAddress } from '../account/profiles.ts';
import type { RunnerContext } from '../context.ts';
import { orders } from '../order/orders.ts';
import { artworkKey } from '../sample/pictures.ts';
import { type Row, table } from '../store.ts';
import { EVENTS, RACE_METRES, type RaceEvent, type RaceLength } from './events.ts';
import { LOCAL_EVENTS } from './localEvents.ts';

export type Race = Objects<object>['Race'] & {
  id: string;
  name: string;
  date: string | null;
  country: string | null;
  /** In metres. */
  elevationGain?: number;
};

interface CreatedRace extends Row {
  race: Race;
  /** Two entries with the same one are the same race. */
  identity: string;
}

const createdRaces = table<CreatedRace>('race_created');
export const feedback = table<Row & { problem: string; raceName?: string | null }>('race_feedback');

const MONTHS_LISTED = 18;

const ALL_EVENTS = [...EVENTS, ...LOCAL_EVENTS];
const eventsByKey = new Map(ALL_EVENTS.map((event) => [event.key, event]));

/**
 * Weekdays count from Monday as 0 to Sunday as 6, so 6 minus the weekday of the 1st leads to the
 * first Sunday. For the fourth Sunday of April 2027, the 1st is a Thursday (3): 3 days on is the
 * 4th, and 21 more make it the 25th.
 */
function dateIn(year: number, { month, sunday }: RaceEvent): string {
  const first = calendarDay(year, month, 1);
  return addDays(first, 6 - weekdayOf(first) + 7 * (sunday - 1));
}

const slug = (length: RaceLength) => length.toLowerCase().replace(' ', '-');

/** Every race comes back each year, so its id ends with the year, or with the day of a race that was moved. */
function raceOf(context: RunnerContext, event: RaceEvent, length: RaceLength, held: string): Race {
  // For example "race_capital-marathon-london_marathon_2027". raceById takes it apart at "_", so
  // no part may contain one, and a changed name or label makes ids that were handed out earlier
  // unknown.
  const id = `race_${event.key}_${slug(length)}_${held}`;
  const image = `race-${event.picture ?? event.key}`;
  return {
    id,
    name: event.distances.length > 1 ? `${event.name.replace(/ Marathon$/, '')} ${length}` : event.name,
    author: 'KELVO',
    enabled: true,
    city: event.city,
    country: event.country,
    date: parseDay(held) ?? dateIn(parseInt(held), event),
    distance: length,
    distanceValue: RACE_METRES[length],
    elevationGain: Math.round(
      (event.climb * RACE_METRES[length]) / Math.max(...event.distances.map((each) => RACE_METRES[each])),
    ),
    elevationProfile: event.terrain,
    raceUom: event.country === 'US' || event.country === 'GB' ? 'MILES' : 'KILOMETERS',
    bioShort: `${length} through ${event.city}.`,
    bioLong: `The ${event.name} takes you through the best of ${event.city}, with drinks every few kilometers and a crowd that carries you to the line.`,
    image,
    imageUrl: pictureAddress(context, artworkKey(image)),
    imageLowResUrl: pictureAddress(context, artworkKey(`${image}-small`)),
    participants: event.participants,
    usersRegistered: Math.round(event.participants / 100) + registered(context, id),
    website: 'https://example.com/',
    ...(event.isSketchy && { image: null, imageUrl: null, imageLowResUrl: null, distanceValue: null, website: null }),
  };
}

/** The key of the event that a race belongs to. */
export const eventOf = (id: string) => id.split('_')[1]!;

/**
 * Counts the orders whose answers name this very id, so each length and year has its own number.
 */
const registered = (context: RunnerContext, race: string) =>
  orders(context)
    .all()
    .filter(({ answers }) => answers.raceId === race).length;

export function raceById(context: RunnerContext, id: string | null | undefined): Race | null {
  const [, key, length, held] = id?.split('_') ?? [];
  const event = eventsByKey.get(key ?? '');
  // A slug can't be turned back into its label, so the slugs of the event's own lengths are
  // compared. A length that the event doesn't offer finds nothing.
  const distance = event?.distances.find((each) => slug(each) === length);
  if (event && distance && /^\d{4}(-\d\d-\d\d)?$/.test(held ?? '')) return raceOf(context, event, distance, held!);
  // Entered races are found by id whoever asks, since a friend who shares the plan needs them too;
  // only the index is limited to one's own.
  return (id && createdRaces(context).get(id)?.race) || null;
}

/** The races of the coming year and a half, soonest first. */
export function comingRaces(context: RunnerContext, events = ALL_EVENTS): Race[] {
  const today = new Date(context.now());
  const from = today.toISOString().slice(0, 10);
  // The month may go past 12 and carries over into the next years: March gives 3 + 18 = 21, which
  // is September of the year after.
  const until = calendarDay(today.getUTCFullYear(), today.getUTCMonth() + 1 + MONTHS_LISTED, today.getUTCDate());
  // Three calendar years are needed, as 18 months from July on reach into the year after next.
  const years = [0, 1, 2].map((ahead) => today.getUTCFullYear() + ahead);
  return years
    .flatMap((year) =>
      events.flatMap((event) => event.distances.map((length) => raceOf(context, event, length, String(year)))),
    )
    .filter(({ date }) => date! >= from && date! <= until)
    .sort((a, b) => a.date!.localeCompare(b.date!));
}

/**
 * Missing and blank text both become null, and " village  run" becomes "village run".
 */
const told = (text: string | null | undefined) => text?.trim().replace(/\s+/g, ' ').toLowerCase() || null;

/** Without regard to case and spaces. How hilly it is may be judged differently the second time. */
const identityOf = ({ name, city, country, date, distance, distanceValue }: CreateRaceInput) =>
  JSON.stringify([...[name, city, country, date?.slice(0, 10), distance].map(told), distanceValue ?? null]);

/** Whoever sends a race again, since the answer was lost, gets the one that is there. */
export function createRace(context: RunnerContext, input: CreateRaceInput): Race {
  const identity = identityOf(input);
  const earlier = createdRaces(context)
    .ofRunner(context.runner)
    .find((created) => created.identity === identity);
  // The stored race comes back as it was first entered; a different elevation profile in the
  // second entry changes nothing.
  if (earlier) return earlier.race;
  const key = context.newId();
  const race: Race = {
    id: `created_${key}`,
    name: input.name,
    author: 'USER',
    enabled: true,
    city: input.city ?? null,
    country: input.country ?? null,
    date: input.date?.slice(0, 10) ?? null,
    distance: input.distance ?? null,
    distanceValue: input.distanceValue ?? null,
    elevationProfile: input.elevationProfile ?? 'Flat',
    usersRegistered: 0,
  };
  createdRaces(context).put({ id: race.id, runner: context.runner, race, identity });
  return race;
}

/** The file in which the phone searches. What others have entered may be private: "Birthday run from 12 Elm Street". */
export function raceIndex(context: RunnerContext): string {
  const created = createdRaces(context)
    .ofRunner(context.runner)
    .map(({ race }) => race);
  const entries = [...comingRaces(context), ...created].map((race) => {
    const { id, name, city, country, date, distance, usersRegistered, imageLowResUrl } = race;
    const entry = { id, name, city, country, date, distance, usersRegistered, imageLowResUrl };
    // The second part of an entered race's id is no event's key, so such a race gets an empty list
    // of keywords.
    return [id, { ...entry, keywords: eventsByKey.get(eventOf(id))?.keywords ?? [] }];
  });
  // The ids aren't whole numbers, so the object keeps the order of the entries: coming races by
  // date, then the runner's own.
  return JSON.stringify(Object.fromEntries(entries));
}
