import type { RecordType } from '../../src/api/enums.ts';
import { given } from '../input.ts';
import type { Activity, Effort } from './activities.ts';
import { FASTEST_KM, fastestOver, type Progress, riddenKm, WARM, wayOf } from './analyse.ts';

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

const secondsOf = ({ summary }: Activity) => (summary.movingTime ?? summary.totalTime) / 1000;
const speedOf = (activity: Activity) => activity.summary.distance / (secondsOf(activity) || Infinity);

const HOUR = 3_600_000;
const DAY = 24 * HOUR;
/** Milliseconds. Whoever rests for longer has forgotten to end the recording, and may be on the next run. */
const LONGEST_REST = HOUR / 2;
/** Milliseconds. The form of an entry proposes a start an hour ago, and is filled in within this. */
const FILLING_IN = HOUR / 4;
/** Milliseconds by which a phone's clock may be ahead. */
const CLOCK_ERROR = HOUR / 30;

/** An entry whose time of day was left as proposed. It says no more than the day, and that the run was over. */
function isTimeless({ createdOn, enteredAt = 0 }: Activity): boolean {
  const sinceProposal = enteredAt + CLOCK_ERROR - HOUR - createdOn;
  return sinceProposal >= 0 && sinceProposal % DAY < CLOCK_ERROR + FILLING_IN;
}

interface Span {
  from: number;
  to: number;
}

function spanOf(activity: Activity): Span {
  const { createdOn, enteredAt = 0, summary } = activity;
  const { totalTime, movingTime } = summary;
  if (isTimeless(activity) && enteredAt - createdOn < DAY)
    return { from: Math.min(createdOn, enteredAt - 2 * totalTime), to: enteredAt };
  return { from: createdOn, to: createdOn + Math.min(totalTime, (movingTime ?? totalTime) + LONGEST_REST) };
}

function dayOf({ createdOn, tzOffset }: Activity): Span {
  const from = createdOn - ((createdOn + tzOffset) % DAY);
  return { from, to: from + DAY };
}

function overlap(one: Span, other: Span): boolean {
  const shared = Math.min(one.to, other.to) - Math.max(one.from, other.from);
  return shared > 0 && shared >= Math.min(one.to - one.from, other.to - other.from) / 2;
}

/** Seconds since its start, and metres. Of an entry only the end is known. */
function progressOf({ metresByMinute = [0], summary }: Activity): Progress[] {
  const end = { time: summary.totalTime / 1000, distance: summary.distance };
  const minutes = metresByMinute.map((distance, minute) => ({ time: minute * 60, distance }));
  return [...minutes.filter(({ time }) => time < end.time), end];
}

/** What of it lies between these seconds. */
function partOf(progress: Progress[], from: number, to: number): Progress[] {
  const [start, end] = [Math.max(0, from), Math.min(progress.at(-1)!.time, to)];
  if (start >= end) return [];
  const at = (time: number): Progress => {
    const next = progress.findIndex((each) => each.time >= time);
    const [before, after] = [progress[next - 1] ?? progress[next]!, progress[next]!];
    const share = after.time > before.time ? (time - before.time) / (after.time - before.time) : 0;
    return { time, distance: before.distance + share * (after.distance - before.distance) };
  };
  return [at(start), ...progress.filter(({ time }) => time > start && time < end), at(end)];
}

/** Metres per second. */
const FASTEST_WALK = 1.9;

/** The metres that weren't walked or waited. Who runs slowly themselves runs about as fast as ever. */
function runIn(part: Progress[], usual: number): number {
  const slowest = Math.min(FASTEST_WALK, 0.75 * usual);
  const steps = part.slice(1).map(({ time, distance }, i) => [time - part[i]!.time, distance - part[i]!.distance]);
  return steps.reduce((sum, [seconds, metres]) => (metres! > slowest * seconds! ? sum + metres! : sum), 0);
}

/** What one recording has before, while and after the other was on. An entry's start may be a guess. */
function partsAround(recording: Activity, other: Activity): [Progress[], Progress[], Progress[]] {
  const start = [recording, other].some(isEntry) ? 0 : (recording.createdOn - other.createdOn) / 1000;
  const end = start + recording.summary.totalTime / 1000;
  const progress = progressOf(other);
  return [partOf(progress, 0, start), partOf(progress, start, end), partOf(progress, end, Infinity)];
}

/** The share of a run that is worth telling apart. */
const LITTLE = 0.015;
/** The shares of a run that one may have beyond another's time, and within it. Indoors a wrist is far off. */
const APART = { outdoors: [LITTLE, 0.05], indoors: [0.25, 0.5] } as const;

/** What the other one holds beyond this one: more of the run, or the ride home. A walk or a wait is neither. */
function restOf(recording: Activity, other: Activity): 'run' | 'ride' | undefined {
  const { distance } = other.summary;
  const more = distance - recording.summary.distance;
  if (more <= LITTLE * distance) return undefined;
  const [before, , after] = partsAround(recording, other);
  const own = fastestOver(progressOf(recording), 1000);
  const fastestKm = recording.summary.distance > WARM ? riddenKm(own) : FASTEST_KM;
  if ([before, after].some((part) => fastestOver(part, 1000) < fastestKm)) return 'ride';
  const isGuess = [recording, other].some(isIndoors) && ![recording, other].some(isEntry);
  const [beyond, within] = APART[isGuess ? 'indoors' : 'outdoors'];
  const run = runIn(before, speedOf(recording)) + runIn(after, speedOf(recording));
  const isMore = run > beyond * distance || more - wayOf(before) - wayOf(after) > within * distance;
  return isMore ? 'run' : undefined;
}

/** Metres. */
const SHORTEST_RUN = 1000;

/** Whether it lay still, forgotten after a run of its own, while the other one was on the next. */
function isForgotten(recording: Activity, other: Activity): boolean {
  const [before, meanwhile, after] = partsAround(other, recording);
  const [, run] = partsAround(recording, other);
  const isStill = wayOf(run) > SHORTEST_RUN && wayOf(meanwhile) < wayOf(run) / 4;
  return isStill && wayOf(before) + wayOf(after) > SHORTEST_RUN;
}

const ABOUT = 0.2;
const isAbout = (a: number, b: number) => Math.abs(a - b) <= ABOUT * Math.max(a, b);

/** So much faster is a race than a recording that has the jogs around it as well. */
const RACED = 1.1;
/** The share by which an official time differs from the recorded one. */
const OFFICIAL = 0.05;
const MOST = 0.6;

function isRaceIn(recording: Activity, entry: Activity): boolean {
  const { distance } = entry.summary;
  if (distance >= recording.summary.distance || speedOf(entry) < RACED * speedOf(recording)) return false;
  // Nobody runs two at once.
  if (!isTimeless(entry)) return true;
  // Where the race was measured too short, its last metres lie in the wait after it: the most of it tells as well.
  return recording.fastestTimes
    .filter((effort) => effort.distance > distance * MOST && effort.distance < distance * 1.01)
    .some((effort) => Math.abs(effort.distance / (effort.time / 1000) / speedOf(entry) - 1) < OFFICIAL);
}

/** Metres. Nobody runs as far twice a day. */
const LONG_RUN = 15_000;

function isOnceADay(entry: Activity, recording: Activity): boolean {
  const [metres, recorded] = [entry.summary.distance, recording.summary.distance];
  if (metres < LONG_RUN) return isRaceIn(recording, entry);
  return isAbout(metres, recorded) || (recorded > metres / 2 && metres + recorded > 2 * LONG_RUN);
}

/** The share by which the pace of a run's first half differs from that of the whole. */
const STEADY = 0.05;

/**
 * Whether the recording is the first part of the entered run. Where the entry doesn't say when that was, a shorter one is
 * rather the jog before or after it: slower, or too late for the rest to have been run before it was entered.
 */
function isBrokenOff(recording: Activity, entry: Activity): boolean {
  const pace = speedOf(recording) / speedOf(entry);
  if (!isTimeless(entry) || isOnceADay(entry, recording)) return isAbout(pace, 1);
  const isOverInTime = recording.createdOn + entry.summary.totalTime <= entry.enteredAt! + CLOCK_ERROR;
  return isOverInTime && Math.abs(pace - 1) < STEADY && recording.summary.distance > entry.summary.distance / 2;
}

/** An entry is as long as the recording, goes on at its pace where that broke off, or is the race within it. */
function isToldBy(entry: Activity, recording: Activity): boolean {
  const [metres, recorded] = [entry.summary.distance, recording.summary.distance];
  if (isAbout(metres, recorded)) return true;
  return metres > recorded ? isBrokenOff(recording, entry) : isRaceIn(recording, entry);
}

const isAsLong = (a: Activity, b: Activity) =>
  Math.abs(a.summary.distance - b.summary.distance) <= LITTLE * a.summary.distance;

/** Whether a run was entered again, to put its time right. Nobody runs two at once, or two races of a length a day. */
function isEnteredAgain(a: Activity, b: Activity): boolean {
  if (!isAsLong(a, b)) return false;
  if (!isTimeless(a) && !isTimeless(b)) return overlap(spanOf(a), spanOf(b));
  const isOnce = a.summary.distance >= LONG_RUN || [a, b].every(({ runType }) => runType === 'RACE');
  return isOnce && overlap(dayOf(a), dayOf(b));
}

/** The last entry of a run counts, also where a former one was too wrong to fit the recording. */
const putsRight = (last: Activity, former: Activity) =>
  isEntry(last) && isEntry(former) && (last.enteredAt ?? 0) > (former.enteredAt ?? 0) && isEnteredAgain(last, former);

/**
 * The app records one run at a time. Two that overlap are told by a phone whose clock was put back between them, and a run
 * that shows twice is better than one that is lost.
 */
const areTwoOfPhone = (a: Activity, b: Activity) =>
  [a, b].every(({ recordType }) => recordType === 'PHONE') && overlap(spanOf(a), spanOf(b));

function isSameRun(a: Activity, b: Activity): boolean {
  if (isEntry(a) && !isEntry(b)) return isSameRun(b, a);
  if (areTwoOfPhone(a, b)) return false;
  if (!isEntry(b)) return overlap(spanOf(a), spanOf(b)) && !isForgotten(a, b) && !isForgotten(b, a);
  if (isEntry(a)) return isEnteredAgain(a, b);
  if (!isToldBy(b, a)) return false;
  return overlap(spanOf(a), spanOf(b)) || (isTimeless(b) && isOnceADay(b, a) && overlap(spanOf(a), dayOf(b)));
}

/** Recordings that follow each other, as if nothing had come between. */
function inOne(parts: Activity[]): Activity {
  const [first, last] = [parts[0]!, parts.at(-1)!];
  const distance = parts.reduce((sum, { summary }) => sum + summary.distance, 0);
  const totalTime = last.createdOn + last.summary.totalTime - first.createdOn;
  return { ...first, summary: { ...first.summary, distance, totalTime, movingTime: totalTime }, fastestTimes: [] };
}

/** The runs that an entry tells: one that is about as long, or several which together are that. */
function runsToldBy(entry: Activity, runs: Activity[][]): Activity[][] {
  const free = runs.filter(([, ...others]) => others.filter(isEntry).every((other) => isAsLong(other, entry)));
  const told = free.filter(([best]) => isSameRun(best!, entry)).map((run) => ({ parts: [run], whole: run[0]! }));
  const recorded = free.filter(([best]) => !isEntry(best!)).toSorted(([a], [b]) => a!.createdOn - b!.createdOn);
  const inTurn = recorded.flatMap((_, from) =>
    recorded.slice(from + 1).map((_, i) => recorded.slice(from, from + i + 2)),
  );
  const toldInParts = inTurn
    .map((parts) => ({ parts, whole: inOne(parts.map(([best]) => best!)) }))
    .filter(({ whole }) => isAbout(whole.summary.totalTime, entry.summary.totalTime))
    .filter(({ whole }) => isAbout(whole.summary.distance, entry.summary.distance) && isSameRun(whole, entry));
  const awayFrom = ({ whole }: (typeof told)[0]) => Math.abs(whole.summary.distance - entry.summary.distance);
  return [...told, ...toldInParts].toSorted((a, b) => awayFrom(a) - awayFrom(b))[0]?.parts ?? [];
}

/** Each run of those that overlap somehow, as a list of its recordings with the best at its head. */
function sortOut(recordings: Activity[]): Activity[][] {
  /** A watch may fit two runs of the phone, and has recorded the one that began with it. */
  const fitsAnother = (phone: Activity, watch: Activity) =>
    recordings.some(
      (other) =>
        areTwoOfPhone(other, phone) &&
        isSameRun(other, watch) &&
        Math.abs(other.createdOn - watch.createdOn) < Math.abs(phone.createdOn - watch.createdOn),
    );
  const isSame = (a: Activity, b: Activity) => isSameRun(a, b) && !fitsAnother(a, b) && !fitsAnother(b, a);
  const isWhole = (recording: Activity) =>
    recordings
      .filter((other) => other !== recording && !isEntry(other) && isSame(recording, other))
      .every((other) => restOf(recording, other) !== 'run' && restOf(other, recording) !== 'ride');
  const rankOf = (recording: Activity) => {
    if (isEntry(recording)) return (recordings.some((other) => putsRight(other, recording)) ? 3 : 2) * SOURCES.length;
    const source = isFromTreadmill(recording) ? -1 : SOURCES.indexOf(recording.recordType);
    return isWhole(recording) ? source : source + SOURCES.length;
  };
  let runs: Activity[][] = [];
  const ranked = recordings.map((recording) => ({ recording, rank: rankOf(recording) }));
  for (const { recording } of ranked.toSorted((a, b) => a.rank - b.rank)) {
    const corrected = runs.find((others) => others.some((other) => putsRight(other, recording)));
    const same = isEntry(recording)
      ? runsToldBy(recording, runs)
      : runs.filter(([best]) => isSame(best!, recording)).slice(0, 1);
    const parts = corrected ? [corrected] : same;
    // The longest part tells the most.
    const run = parts.toSorted(([a], [b]) => b!.summary.distance - a!.summary.distance).flat();
    runs = [...runs.filter((each) => !parts.includes(each)), [...run, recording]];
  }
  return runs.map((run) => [
    ...run.filter((each) => !isEntry(each)),
    ...run.filter(isEntry).toSorted((a, b) => (b.enteredAt ?? 0) - (a.enteredAt ?? 0)),
  ]);
}

/** What apps call a run by themselves: "Evening Run", "Monday Morning Run", and how Strava gives that back. */
const MADE_UP = /^(\w+day )?(Morning|Lunch|Afternoon|Evening|Night) Run( with Kelvo ✅)?$/;

/** What only a sensor tells; the best recording's phone may have had none. */
const SENSED = /HeartRate|Cadence|Power|StrideLength|GroundContactTime|VerticalOscillation/;

/** Those of the best recording. An entry puts them right where that holds only a part of the run, or a guess. */
function figuresOf([best, ...others]: Activity[]): Pick<Activity, 'summary' | 'fastestTimes' | 'isEntered'> {
  const sensed = others.flatMap(({ summary }) => Object.entries(given(summary)).filter(([name]) => SENSED.test(name)));
  const summary = { ...Object.fromEntries(sensed.toReversed()), ...given(best!.summary) } as Activity['summary'];
  const { fastestTimes } = best!;
  const isGuess = isIndoors(best!) && !isFromTreadmill(best!);
  const entry = others.find(
    (each) => isEntry(each) && (isGuess || restOf(best!, each) === 'run' || restOf(each, best!) === 'ride'),
  );
  if (!entry) return { summary, fastestTimes };
  const { distance, totalTime, movingTime, averageSpeed } = entry.summary;
  const endTimestamp = summary.startTimestamp + totalTime;
  const isEntered = ({ type }: Effort) => entry.fastestTimes.some((effort) => effort.type === type);
  return {
    summary: { ...summary, distance, totalTime, movingTime, averageSpeed, endTimestamp },
    fastestTimes: [...fastestTimes.filter((effort) => !isEntered(effort)), ...entry.fastestTimes],
    isEntered: true,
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
  const spans = recordings.map((recording) => ({ recording, ...(isTimeless(recording) ? dayOf : spanOf)(recording) }));
  for (const { recording, from, to } of spans.toSorted((a, b) => a.from - b.from)) {
    if (from < end) groups.at(-1)!.push(recording);
    else groups.push([recording]);
    end = Math.max(end, to);
  }
  return groups.flatMap(sortOut).map(join);
}
