import type { ActivityType } from '../../../src/api/enums.ts';
import { runAlong } from '../../../src/platform/map/town.ts';
import { drawRoute, encodePolyline } from '../../activity/analyse.ts';
import { saveActivity } from '../../activity/save.ts';
import { connect } from '../../service/connections.ts';
import type { Person, Runner } from '../people.ts';

const DAY = 86_400_000;
const HISTORY_START = Date.UTC(2021, 0, 3, 8);
const HISTORY_COUNT = 2000;

export const history: Runner = {
  shows: 'no plan, 2,000 activities, a Garmin to reconnect',
  joinedOn: HISTORY_START - DAY,
  story(person) {
    trainForYears(person);
    connect(person.on(-14), 'garmin', ['WORKOUT_IMPORT']);
  },
};

const NAMES: Record<ActivityType, string> = {
  RUN: 'Run',
  INDOOR_RUN: 'Treadmill Run',
  STRENGTH: 'Strength',
  MOBILITY: 'Mobility',
  PILATES: 'Pilates',
};

function typeOf(i: number): ActivityType {
  // Rare and long ago, for whoever filters by type.
  if (i === 13 || i === 22) return 'PILATES';
  if (i % 9 === 4) return i % 63 === 40 ? 'MOBILITY' : 'STRENGTH';
  return i % 17 === 3 ? 'INDOOR_RUN' : 'RUN';
}

const WAYS = ['south', 'lake', 'west', 'north'] as const;
const POINTS = 90;

/** A runner has a few rounds and repeats them, which also keeps a world quick to make. */
const ROUNDS = Array.from({ length: 7 }, (_, round) => {
  const metres = 5000 + 1100 * round;
  const placeAt = runAlong(WAYS[round % WAYS.length]!)(metres);
  const points = Array.from({ length: POINTS + 1 }, (__, point): [number, number] => {
    const { latitude, longitude } = placeAt((metres * point) / POINTS);
    return [latitude, longitude];
  });
  return { routeSVG: drawRoute(points), mapPolyline: encodePolyline(points) };
});

/** Two thousand sessions, spread evenly from January 2021 to yesterday. Strava has a copy of some. */
function trainForYears({ on }: Person) {
  const context = on(0, 0);
  const gap = (context.now() - DAY - HISTORY_START) / (HISTORY_COUNT - 1);
  for (let i = 0; i < HISTORY_COUNT; i++) {
    const start = Math.round(HISTORY_START + i * gap);
    const type = typeOf(i);
    const km = type === 'RUN' || type === 'INDOOR_RUN' ? 4 + ((i * 7) % 13) + (i % 11 === 0 ? 6 : 0) : 0;
    // Slowly faster over the years, with good and bad days.
    const secondsPerKm = 372 - (30 * i) / HISTORY_COUNT + ((i * 37) % 23);
    const totalTime = km ? Math.round(km * secondsPerKm * 1000) : 1_800_000;
    const activity: Parameters<typeof saveActivity>[1] = {
      type,
      recordType: i % 3 === 0 ? 'GARMIN' : 'PHONE',
      name: NAMES[type],
      createdOn: start,
      ...(type === 'RUN' && ROUNDS[i % ROUNDS.length]),
      fastestTimes: km >= 5 ? [{ type: 'FIVEKM', distance: 5000, time: Math.round(secondsPerKm * 4900) }] : [],
      summary: {
        startTimestamp: start,
        endTimestamp: start + totalTime,
        totalTime,
        movingTime: totalTime,
        distance: km * 1000,
        averageSpeed: km ? 1000 / secondsPerKm : 0,
      },
    };
    saveActivity(context, activity);
    if (type === 'RUN' && i % 54 === 0) {
      saveActivity(context, { ...activity, recordType: 'STRAVA', createdOn: start - 1000, fastestTimes: [] });
    }
  }
}
