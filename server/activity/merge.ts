import type { RecordType } from '../../src/api/enums.ts';
import { given } from '../input.ts';
import type { Activity } from './activities.ts';
import { FASTEST_KM, fastestOver, STOOD } from './analyse.ts';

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

/** Milliseconds. */
const MINUTE = 60_000;

export const isEntry = ({ recordType }: Activity) => recordType === 'MANUAL';
const isIndoors = ({ type }: Activity) => type === 'INDOOR_RUN';
/** The phone hears it from the treadmill, or asks the runner what its display says. A wrist can only guess. */
const isFromTreadmill = (activity: Activity) => isIndoors(activity) && activity.recordType === 'PHONE';

const endOf = ({ createdOn, summary }: Activity) => createdOn + summary.totalTime;

/** Whether most of the shorter one's time lies in the other's. */
export function coverSameTime(a: Activity, b: Activity): boolean {
  const shared = Math.min(endOf(a), endOf(b)) - Math.max(a.createdOn, b.createdOn);
  return shared > 0 && shared >= Math.min(a.summary.totalTime, b.summary.totalTime) / 2;
}

/**
 * The app records one run at a time. Two that overlap are told by a phone whose clock was put back between them, and a run
 * that shows twice is better than one that is lost.
 */
const areTwoOfPhone = (a: Activity, b: Activity) =>
  [a, b].every(({ recordType }) => recordType === 'PHONE') && coverSameTime(a, b);

/** The metres between two moments. Where only the totals are known, it can't be said to have stood still. */
function wayBetween({ createdOn, metresByMinute: metres }: Activity, from: number, to: number): number {
  if (!metres?.length) return Infinity;
  const metresAt = (moment: number) => {
    const minute = Math.min(metres.length - 1, Math.max(0, (moment - createdOn) / MINUTE));
    const before = metres[Math.floor(minute)]!;
    return before + (minute % 1) * (metres[Math.ceil(minute)]! - before);
  };
  return metresAt(to) - metresAt(from);
}

/** Whether it lay still, forgotten or paused after a run of its own, while the other one was on the next. */
function liesStill(recording: Activity, other: Activity): boolean {
  const way = wayBetween(recording, other.createdOn, endOf(other));
  return way < other.summary.distance / 4 && way < recording.metresByMinute!.at(-1)! / 2;
}

const SAME_START = 3 * MINUTE;

/**
 * Whether an entry tells of a recording: its runner has named the start. The form proposes one an hour ago, which may lie
 * within any other run.
 */
const tellsOf = (entry: Activity, recording: Activity) =>
  !isEntry(recording) &&
  Math.abs(entry.createdOn - recording.createdOn) < SAME_START &&
  coverSameTime(entry, recording);

const isSameRun = (a: Activity, b: Activity) => coverSameTime(a, b) && !liesStill(a, b) && !liesStill(b, a);

/** Somebody went home by car with it. Only what nobody on earth can run tells that. */
function hasRide({ metresByMinute = [] }: Activity): boolean {
  const progress = metresByMinute.map((distance, minute) => ({ time: minute * 60, distance }));
  return fastestOver(progress, 1000) < FASTEST_KM;
}

/** With less of another recording's way, one holds only a part of the run. Indoors a wrist is far off. */
const WHOLE = { outdoors: 0.95, indoors: 0.7 };

const isPart = (recording: Activity, other: Activity) =>
  recording.summary.distance < WHOLE[isIndoors(recording) ? 'indoors' : 'outdoors'] * other.summary.distance;

/** Metres a minute. Nobody walks as slowly, but a position wanders. */
const STANDING = 30;

/** Minutes. Rests between repeats are shorter. */
const LONG_STOP = 5;

type Span = [from: number, to: number];

/** When it stood still for long, and what came after its end. */
function stopsOf(recording: Activity, until: number): Span[] {
  const { createdOn, metresByMinute: metres = [] } = recording;
  const stops: Span[] = [];
  let since = 0;
  for (const [minute, distance] of [...metres, Infinity].entries()) {
    if (distance - (metres[minute - 1] ?? 0) < STANDING) continue;
    if (minute - 1 - since >= LONG_STOP) stops.push([createdOn + since * MINUTE, createdOn + (minute - 1) * MINUTE]);
    since = minute;
  }
  // One that ends paused has told nothing since.
  const end = Math.min(endOf(recording), createdOn + metres.length * MINUTE);
  return until > end ? [...stops, [end, until]] : stops;
}

const sum = (list: number[]) => list.reduce((a, b) => a + b, 0);
const movingTimeOf = ({ summary }: Activity) => summary.movingTime ?? summary.totalTime;

/**
 * Whether it went on counting in a café or on a desk, while the other one was paused or had ended. It may have been carried
 * there, but not far; and where its runner ran on, the other one holds only a part of the run.
 */
function wasForgotten(recording: Activity, other: Activity): boolean {
  if (isIndoors(recording) || isIndoors(other)) return false;
  const stops = stopsOf(other, endOf(recording));
  const stopped = sum(stops.map(([from, to]) => to - from));
  const counted = Math.min(stopped, movingTimeOf(recording) - movingTimeOf(other));
  if (counted <= movingTimeOf(recording) / 20) return false;

  const { createdOn, metresByMinute: metres = [], summary } = recording;
  const ways = metres.slice(1).map((distance, minute) => distance - metres[minute]!);
  const inStops = ways.filter((_, minute) => {
    const time = createdOn + (minute + 0.5) * MINUTE;
    return stops.some(([from, to]) => time > from && time < to);
  });
  const more = summary.distance - other.summary.distance;
  // Some apps tell the whole way at once, so it is spread over the stops as well.
  const isSpread = ways.every((way) => Math.abs(way - ways[0]!) <= 1);
  const running = ((other.summary.distance / movingTimeOf(other)) * MINUTE) / STOOD;
  const run = Math.min(more, sum(inStops.filter((way) => way > running)));
  const stoodStill = (isSpread ? more : sum(inStops)) < (STANDING * stopped) / MINUTE;
  return stoodStill && more < summary.distance / 4 && run < summary.distance / 20;
}

/** Whether the other one tells the run better, whatever their sources: the first of these that only one has decides. */
function isWorse(recording: Activity, other: Activity): boolean {
  const flaw = [hasRide, wasForgotten, isPart].find((has) => has(recording, other) !== has(other, recording));
  return !!flaw?.(recording, other);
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
