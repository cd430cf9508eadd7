import { saveActivity } from '../../activity/save.ts';
import type { Person, Runner } from '../people.ts';

export const history: Runner = { shows: 'no plan, 2,000 activities', story: trainForYears };

const HISTORY_START = Date.UTC(2021, 0, 3, 8);
const HISTORY_COUNT = 2000;

/** Two thousand sessions, spread evenly from January 2021 to yesterday. */
function trainForYears({ on }: Person) {
  const context = on(0, 0);
  const gap = (context.now() - 86_400_000 - HISTORY_START) / (HISTORY_COUNT - 1);
  for (let i = 0; i < HISTORY_COUNT; i++) {
    const start = Math.round(HISTORY_START + i * gap);
    const isStrength = i % 9 === 4;
    const km = isStrength ? 0 : 4 + ((i * 7) % 13) + (i % 11 === 0 ? 6 : 0);
    // Slowly faster over the years, with good and bad days.
    const secondsPerKm = 372 - (30 * i) / HISTORY_COUNT + ((i * 37) % 23);
    const totalTime = isStrength ? 1_800_000 : Math.round(km * secondsPerKm * 1000);
    saveActivity(context, {
      type: isStrength ? 'STRENGTH' : i % 17 === 3 ? 'INDOOR_RUN' : 'RUN',
      recordType: i % 3 === 0 ? 'GARMIN' : 'PHONE',
      name: isStrength ? 'Strength' : 'Run',
      createdOn: start,
      fastestTimes: km >= 5 ? [{ type: 'FIVEKM', distance: 5000, time: Math.round(secondsPerKm * 4900) }] : [],
      summary: {
        startTimestamp: start,
        endTimestamp: start + totalTime,
        totalTime,
        movingTime: totalTime,
        distance: km * 1000,
        averageSpeed: isStrength ? 0 : 1000 / secondsPerKm,
      },
    });
  }
}
