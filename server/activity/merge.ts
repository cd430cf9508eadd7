import type { RecordType } from '../../src/api/enums.ts';
import { given } from '../input.ts';
import type { Activity } from './activities.ts';

/** The best first: a watch keeps more than a phone, and a phone more than a copy from elsewhere or a hand. */
const SOURCES: RecordType[] = [
  'GARMIN',
  'COROS',
  'SUUNTO',
  'FITBIT',
  'APPLE_WATCH',
  'APPLE_FITNESS',
  'PHONE',
  'STRAVA',
  'MANUAL',
];

/** Milliseconds. Whoever rests for longer has forgotten to end the recording, and may be on the next run. */
const LONGEST_REST = 30 * 60_000;

const endOf = ({ createdOn, summary: { totalTime, movingTime } }: Activity): number =>
  createdOn + Math.min(totalTime, (movingTime ?? totalTime) + LONGEST_REST);

/** The time of day of an entry is often a guess, so its distance has to be about right as well. */
const ENTRY_TOLERANCE = 0.2;

function isSameRun(a: Activity, b: Activity): boolean {
  const shared = Math.min(endOf(a), endOf(b)) - Math.max(a.createdOn, b.createdOn);
  const shorter = Math.min(endOf(a) - a.createdOn, endOf(b) - b.createdOn);
  if (shared <= 0 || shared < shorter / 2) return false;
  const entries = [a, b].filter(({ recordType }) => recordType === 'MANUAL').length;
  const [metres, others] = [a.summary.distance, b.summary.distance];
  return entries === 0 || (entries === 1 && Math.abs(metres - others) <= ENTRY_TOLERANCE * Math.max(metres, others));
}

/** One that ended early, or was not allowed to measure the way, doesn't lead. */
const WHOLE = 0.75;

/** Each run of those that overlap somehow, as a list of its recordings with the best at its head. */
function sortOut(recordings: Activity[]): Activity[][] {
  const longest = Math.max(...recordings.map(({ summary }) => summary.distance));
  const rankOf = ({ recordType, summary }: Activity) =>
    SOURCES.indexOf(recordType) + (summary.distance < WHOLE * longest ? SOURCES.length : 0);
  const runs: Activity[][] = [];
  for (const recording of recordings.toSorted((a, b) => rankOf(a) - rankOf(b))) {
    const run = runs.find(([best]) => isSameRun(best!, recording));
    if (run) run.push(recording);
    else runs.push([recording]);
  }
  return runs;
}

/** What apps call a run by themselves: "Evening Run", "Monday Morning Run", and how Strava gives that back. */
const MADE_UP = /^(\w+day )?(Morning|Lunch|Afternoon|Evening|Night) Run( with Kelvo ✅)?$/;

const OWN_WORDS: RecordType[] = ['PHONE', 'MANUAL'];

/** Laps that were entered by hand count in seconds. */
const lapsOf = ({ recordType, laps }: Activity): Activity['laps'] =>
  recordType === 'MANUAL' ? laps.map((lap) => ({ ...lap, totalTime: lap.totalTime && lap.totalTime * 1000 })) : laps;

/**
 * The best recording, with what only the others know. What the runner has said stays, whichever of them leads: the last
 * change first, then what was entered by hand or on the phone.
 */
function join(recordings: Activity[]): Activity {
  const [best, ...duplicates] = recordings as [Activity, ...Activity[]];
  if (duplicates.length === 0) return best;
  const told = recordings.toSorted(
    (a, b) =>
      (b.changedAt ?? 0) - (a.changedAt ?? 0) || OWN_WORDS.indexOf(b.recordType) - OWN_WORDS.indexOf(a.recordType),
  );
  const allOf = (text: 'description' | 'privateNote') =>
    [...new Set(told.map((each) => each[text]))].filter(Boolean).join('\n\n');
  // A single lap is the whole run.
  const lapped = told.find(({ laps }) => laps.length > 1) ?? told.find(({ laps }) => laps.length > 0);
  const named = told.filter(({ name }) => name);
  return {
    ...recordings.reduceRight((known, each) => ({ ...known, ...given(each) }), best),
    name: (named.find(({ name }) => !MADE_UP.test(name)) ?? named[0])?.name ?? '',
    description: allOf('description'),
    privateNote: allOf('privateNote'),
    laps: lapsOf(lapped ?? best),
    runType: told.find(({ runType }) => runType)?.runType,
    workoutId: told.find(({ workoutId }) => workoutId)?.workoutId ?? null,
    // Null says that none was worn.
    shoeId: told.find(({ shoeId }) => shoeId !== undefined)?.shoeId,
    duplicates,
  };
}

/** One activity for each run, however many devices and hands have recorded it. */
export function mergeRuns(recordings: readonly Activity[]): Activity[] {
  const groups: Activity[][] = [];
  let end = -Infinity;
  for (const recording of recordings.toSorted((a, b) => a.createdOn - b.createdOn)) {
    if (recording.createdOn < end) groups.at(-1)!.push(recording);
    else groups.push([recording]);
    end = Math.max(end, endOf(recording));
  }
  return groups.flatMap(sortOut).map(join);
}
