import type { RecordType } from '../../src/api/enums.ts';
import { given } from '../input.ts';
import type { Activity } from './activities.ts';
import { FASTEST_KM, fastestOver } from './analyse.ts';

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

export const isEntry = ({ recordType }: Activity) => recordType === 'MANUAL';
const isIndoors = ({ type }: Activity) => type === 'INDOOR_RUN';
/** The phone hears it from the treadmill, or asks the runner what its display says. A wrist can only guess. */
const isFromTreadmill = (activity: Activity) => isIndoors(activity) && activity.recordType === 'PHONE';

/** Whether most of the shorter one's time lies in the other's. */
export function coverSameTime(a: Activity, b: Activity): boolean {
  const [endOfA, endOfB] = [a, b].map(({ createdOn, summary }) => createdOn + summary.totalTime) as [number, number];
  const shared = Math.min(endOfA, endOfB) - Math.max(a.createdOn, b.createdOn);
  return shared > 0 && shared >= Math.min(a.summary.totalTime, b.summary.totalTime) / 2;
}

/**
 * The app records one run at a time. Two that overlap are told by a phone whose clock was put back between them, and a run
 * that shows twice is better than one that is lost.
 */
const areTwoOfPhone = (a: Activity, b: Activity) =>
  [a, b].every(({ recordType }) => recordType === 'PHONE') && coverSameTime(a, b);

/** Whether it lay still, forgotten or paused after a run of its own, while the other one was on the next. */
function liesStill({ createdOn, metresByMinute: metres }: Activity, other: Activity): boolean {
  if (!metres?.length) return false;
  const metresAt = (moment: number) => {
    const minute = Math.min(metres.length - 1, Math.max(0, (moment - createdOn) / 60_000));
    const before = metres[Math.floor(minute)]!;
    return before + (minute % 1) * (metres[Math.ceil(minute)]! - before);
  };
  const way = metresAt(other.createdOn + other.summary.totalTime) - metresAt(other.createdOn);
  return way < other.summary.distance / 4 && way < metres.at(-1)! / 2;
}

/** Milliseconds. */
const SAME_START = 180_000;

/**
 * Whether an entry tells of a recording: its runner has named the start, or it was found to be one as that arrived. The form
 * proposes a start an hour ago, which may lie within any other run.
 */
const tellsOf = (entry: Activity, recording: Activity) =>
  !isEntry(recording) &&
  (Math.abs(entry.createdOn - recording.createdOn) < SAME_START || entry.recordingId === recording.id) &&
  coverSameTime(entry, recording);

const isSameRun = (a: Activity, b: Activity) => coverSameTime(a, b) && !liesStill(a, b) && !liesStill(b, a);

/** Somebody went home by car with it. Only what nobody on earth can run tells that. */
function hasRide({ metresByMinute = [] }: Activity): boolean {
  const progress = metresByMinute.map((distance, minute) => ({ time: minute * 60, distance }));
  return fastestOver(progress, 1000) < FASTEST_KM;
}

/** With less of another recording's way, one holds only a part of the run. Indoors a wrist is far off. */
const WHOLE = { outdoors: 0.95, indoors: 0.7 };

const movingTimeOf = ({ summary }: Activity) => summary.movingTime ?? summary.totalTime;

/** In metres a second. Whoever goes on is faster, even up a mountain. */
const STANDING = 0.5;

/** Whether it was left on in a café or on a desk: it has come hardly further, but taken much longer, and mostly stood then. */
function wasForgotten(recording: Activity, other: Activity): boolean {
  const share = other.summary.distance / recording.summary.distance;
  const isMuchSlower = share * movingTimeOf(recording) > 1.15 * movingTimeOf(other);
  // Of one way, two devices measure a little more and less.
  const metresMore = WHOLE.outdoors * recording.summary.distance - other.summary.distance;
  const secondsMore = (movingTimeOf(recording) - movingTimeOf(other)) / 1000;
  const stood = metresMore < STANDING * secondsMore;
  return share > 0.8 && isMuchSlower && stood && ![recording, other].some(isIndoors);
}

/** Whether the other one tells the run better, whatever their sources. */
function isWorse(recording: Activity, other: Activity): boolean {
  if (hasRide(recording) !== hasRide(other)) return hasRide(recording);
  if (wasForgotten(recording, other) !== wasForgotten(other, recording)) return wasForgotten(recording, other);
  const least = WHOLE[isIndoors(recording) ? 'indoors' : 'outdoors'];
  return recording.summary.distance < least * other.summary.distance;
}

/**
 * Recordings are one run when they cover the same time, and an entry by hand is one with those that it tells of.
 * Each run is a list: its best recording, the others, and its entries, the last one first.
 */
function sortOut(all: Activity[]): Activity[][] {
  const recordings = all.filter((each) => !isEntry(each));
  const ranked = recordings.map((recording) => {
    const source = isFromTreadmill(recording) ? -1 : SOURCES.indexOf(recording.recordType);
    const same = recordings.filter((other) => other !== recording && isSameRun(recording, other));
    return { recording, rank: same.some((other) => isWorse(recording, other)) ? source + SOURCES.length : source };
  });
  let runs: Activity[][] = [];
  for (const { recording } of ranked.toSorted((a, b) => a.rank - b.rank)) {
    const run = runs.find(
      (others) => isSameRun(others[0]!, recording) && !others.some((other) => areTwoOfPhone(other, recording)),
    );
    if (run) run.push(recording);
    else runs.push([recording]);
  }
  for (const entry of all.filter(isEntry).toSorted((a, b) => (b.enteredAt ?? 0) - (a.enteredAt ?? 0))) {
    const told = runs.find((run) => run.some((recording) => tellsOf(entry, recording)));
    // The last entry counts, and holds what was recorded later in its time as well.
    if (told?.some(isEntry)) told.push(entry);
    else {
      const parts = told ? runs.filter((run) => !run.some(isEntry) && coverSameTime(run[0]!, entry)) : [];
      // The longest part tells the most.
      const run = parts.toSorted(([a], [b]) => b!.summary.distance - a!.summary.distance).flat();
      runs = [...runs.filter((each) => !parts.includes(each)), [...run, entry]];
    }
  }
  return runs;
}

/** What apps call a run by themselves: "Evening Run", "Monday Morning Run", and how Strava gives that back. */
const MADE_UP = /^(\w+day )?(Morning|Lunch|Afternoon|Evening|Night) Run( with Kelvo ✅)?$/;

/** What only a sensor tells; the best recording's phone may have had none. */
const SENSED = /HeartRate|Cadence|Power|StrideLength|GroundContactTime|VerticalOscillation/;

/** Those of the best recording, but an entry is the runner's word for distance and time. */
function figuresOf([best, ...others]: Activity[]): Pick<Activity, 'summary' | 'fastestTimes'> {
  const sensed = others.flatMap(({ summary }) => Object.entries(given(summary)).filter(([name]) => SENSED.test(name)));
  const summary = { ...Object.fromEntries(sensed.toReversed()), ...given(best!.summary) } as Activity['summary'];
  const { fastestTimes } = best!;
  const entry = others.find(isEntry);
  if (!entry) return { summary, fastestTimes };
  const { distance, totalTime, movingTime, averageSpeed } = entry.summary;
  const endTimestamp = summary.startTimestamp + totalTime;
  const measured = fastestTimes.filter(
    (effort) => effort.distance < distance && !entry.fastestTimes.some(({ type }) => type === effort.type),
  );
  return {
    summary: { ...summary, distance, totalTime, movingTime, averageSpeed, endTimestamp },
    fastestTimes: [...measured, ...entry.fastestTimes],
  };
}

const OWN_WORDS: RecordType[] = ['PHONE', 'MANUAL'];

/** Laps that were entered by hand count in seconds. */
const lapsOf = ({ recordType, laps }: Activity): Activity['laps'] =>
  recordType === 'MANUAL' ? laps.map((lap) => ({ ...lap, totalTime: lap.totalTime && lap.totalTime * 1000 })) : laps;

/** What the forms propose by themselves. */
const isProposed = (value: unknown) => value === 'FREE_RUN' || (typeof value === 'string' && MADE_UP.test(value));

/** What the runner has said of it, the last word first: changed, entered by hand, or written on the phone. */
function toldOf<Field extends keyof Activity>(recordings: Activity[], field: Field): Activity[Field][] {
  const toldAt = ({ changedAt, enteredAt = 0 }: Activity) => Math.max(changedAt?.[field] ?? 0, enteredAt);
  const told = recordings.toSorted(
    (a, b) => toldAt(b) - toldAt(a) || OWN_WORDS.indexOf(b.recordType) - OWN_WORDS.indexOf(a.recordType),
  );
  const values = told.map((each) => each[field]);
  return [...values.filter((value) => !isProposed(value)), ...values.filter(isProposed)];
}

/** The best recording, with what only the others know. What the runner has said stays, whichever of them leads. */
function join(recordings: Activity[]): Activity {
  const [best, ...duplicates] = recordings as [Activity, ...Activity[]];
  if (duplicates.length === 0) return best;
  const allOf = (text: 'description' | 'privateNote') =>
    [...new Set(toldOf(recordings, text))].filter(Boolean).join('\n\n');
  const laps = toldOf(
    recordings.map((each) => ({ ...each, laps: lapsOf(each) })),
    'laps',
  );
  return {
    ...recordings.reduceRight((known, each) => ({ ...known, ...given(each) }), best),
    ...figuresOf(recordings),
    name: toldOf(recordings, 'name').find(Boolean) ?? '',
    description: allOf('description'),
    privateNote: allOf('privateNote'),
    // A single lap is the whole run.
    laps: laps.find(({ length }) => length > 1) ?? laps.find(({ length }) => length > 0) ?? [],
    runType: toldOf(recordings, 'runType').find(Boolean),
    workoutId: toldOf(recordings, 'workoutId').find(Boolean) ?? null,
    // Null says that none was worn.
    shoeId: toldOf(recordings, 'shoeId').find((shoe) => shoe !== undefined),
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
    end = Math.max(end, recording.createdOn + recording.summary.totalTime);
  }
  return groups.flatMap(sortOut).map(join);
}
