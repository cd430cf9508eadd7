import { thinRoute } from '../../src/api/cache/thinRoute.ts';
import type { PbType } from '../../src/api/enums.ts';
import { BEST_METRES, possibleTimes } from '../../src/text/constants/raceTimes.ts';
import type { Activity, Effort, Split } from './activities.ts';
import { climbOf } from './climb.ts';

/** A moment of a run: seconds since its start, metres covered, and what sensors said. */
export interface Sample {
  time: number;
  /** The same without the pauses, where there were any. */
  movingTime?: number;
  distance: number;
  latitude?: number;
  longitude?: number;
  elevation?: number;
  heartRate?: number;
  cadence?: number;
  power?: number;
  strideLength?: number;
  groundContactTime?: number;
  verticalOscillation?: number;
}

export type Progress = Pick<Sample, 'time' | 'distance'>;

/** The metres covered between its ends. */
const wayOf = (part: Progress[]) => (part.at(-1)?.distance ?? 0) - (part[0]?.distance ?? 0);

/** Time at which a distance was reached, between two samples in proportion. */
function timeAt(samples: Progress[], metres: number, from: number): { time: number; index: number } {
  let index = from;
  while (index < samples.length - 1 && samples[index]!.distance < metres) index++;
  const after = samples[index]!;
  const before = samples[Math.max(0, index - 1)]!;
  const span = after.distance - before.distance;
  const share = span > 0 ? (metres - before.distance) / span : 1;
  return { time: before.time + share * (after.time - before.time), index };
}

/** Metres. The few steps between the last full split and the press on Pause have no pace worth telling. */
const SHORTEST_SPLIT = 20;

function splitsOf(samples: Sample[], metres: number): Split[] {
  const total = samples.at(-1)?.distance ?? 0;
  const splits: Split[] = [];
  let index = 0;
  let start = 0;
  for (let from = 0; from < total - SHORTEST_SPLIT; from += metres) {
    const end = Math.min(total, from + metres);
    const reached = timeAt(samples, end, index);
    const seconds = reached.time - start;
    splits.push([end - from, seconds, seconds > 0 ? (end - from) / seconds : 0]);
    ({ time: start, index } = reached);
  }
  return splits;
}

/** Metres, half a hundredth of a mile: whoever stops as soon as the phone shows 5.00 km, or 1.00 mi, has run that. */
export const ROUNDED_UP = 8.05;

/** Seconds. */
export const [FASTEST_KM] = possibleTimes(1);

/** Without the way home of somebody who forgot to stop: the longest part in which no kilometre was too fast. */
export function onFoot(samples: Progress[]): Progress[] {
  const parts: Progress[][] = [[]];
  let ahead = 0;
  let driven = -1;
  for (const [i, sample] of samples.entries()) {
    while (ahead < samples.length - 1 && samples[ahead]!.distance < sample.distance + 1000) ahead++;
    const km = (samples[ahead]!.distance - sample.distance) / 1000;
    if (km >= 1 && samples[ahead]!.time - sample.time < FASTEST_KM * km) driven = ahead;
    if (i > driven) parts.at(-1)!.push(sample);
    else if (parts.at(-1)!.length > 0) parts.push([]);
  }
  const longest = parts.reduce((a, b) => (wayOf(b) > wayOf(a) ? b : a));
  return longest.map(({ time, distance }) => ({ time, distance: distance - longest[0]!.distance }));
}

/** The least seconds in which a stretch of this length was covered, rests included. */
export function fastestOver(samples: Progress[], metres: number): number {
  const total = samples.at(-1)?.distance ?? 0;
  let fastest = Infinity;
  let index = 0;
  for (const sample of samples) {
    if (sample.distance + metres > total) break;
    const reached = timeAt(samples, sample.distance + metres, index);
    fastest = Math.min(fastest, reached.time - sample.time);
    ({ index } = reached);
  }
  return fastest;
}

/** The share of a course by which a phone may measure it too short. */
export const MISMEASURED = 0.03;
/** So much slower than the rest is the shuffle to a start, a wait, or a jog after a wait: no runner fades like that. */
const STOOD = 1.5;

/**
 * The stretch on which a runner was over a course the fastest. Where it was measured too short, its last metres would
 * lie beyond a wait at the start or the finish: they are left out.
 */
export function hardestOver(samples: Progress[], course: number): { seconds: number; metres: number } {
  const longest = Math.min(course, samples.at(-1)?.distance ?? 0);
  const stretches = Array.from({ length: 11 }, (_, i) => {
    const metres = longest * (1 - (MISMEASURED * i) / 10);
    return { seconds: fastestOver(samples, metres), metres };
  });
  const { seconds, metres } = stretches.at(-1)!;
  const costOf = (stretch: (typeof stretches)[0]) =>
    stretch.seconds + (longest - stretch.metres) * STOOD * (seconds / metres);
  return stretches.reduce((a, b) => (costOf(b) < costOf(a) ? b : a));
}

/** The metres covered by each full minute, pauses included. */
function metresByMinute(samples: Progress[]): number[] {
  const metres: number[] = [];
  let before: Progress = { time: 0, distance: 0 };
  for (const sample of samples) {
    for (let time = metres.length * 60; time <= sample.time; time += 60) {
      const share = sample.time > before.time ? (time - before.time) / (sample.time - before.time) : 0;
      metres.push(Math.round(before.distance + share * (sample.distance - before.distance)));
    }
    before = sample;
  }
  return metres;
}

function bestEfforts(samples: Progress[]): Effort[] {
  const total = samples.at(-1)?.distance ?? 0;
  const types = (Object.keys(BEST_METRES) as PbType[]).filter((type) => BEST_METRES[type] <= total + ROUNDED_UP);
  const efforts = types.map((type) => {
    const distance = BEST_METRES[type];
    return { type, distance, time: Math.round(fastestOver(samples, Math.min(distance, total)) * 1000) };
  });
  // A phone's clock may be set back while it records.
  return efforts.filter(({ time }) => time > 0 && Number.isFinite(time));
}

/** Positions with precision 5, in the usual form of encoded polylines. */
export function encodePolyline(points: [number, number][]): string {
  let last = [0, 0];
  let text = '';
  for (const point of points) {
    const rounded = point.map((value) => Math.round(value * 1e5));
    for (const [i, value] of rounded.entries()) {
      let rest = (value - last[i]!) << 1;
      if (rest < 0) rest = ~rest;
      for (; rest >= 32; rest >>= 5) text += String.fromCharCode((32 | (rest & 31)) + 63);
      text += String.fromCharCode(rest + 63);
    }
    last = rounded;
  }
  return text;
}

/** A day's run has more samples than a call may have arguments. */
const least = (list: number[]) => list.reduce((a, b) => Math.min(a, b), Infinity);
const most = (list: number[]) => list.reduce((a, b) => Math.max(a, b), -Infinity);

const SQUARE = 500;

/** Every answer with a plan or a history has one for each run. They are largest on the card to share, as wide as a phone. */
export const forCard = (drawing: string) => thinRoute(drawing, 10);

/** The route as the points of a line in a square. North is to the right: the app turns it by -90 degrees. */
export function drawRoute(points: [number, number][]): string {
  const latitudes = points.map(([latitude]) => latitude);
  const longitudes = points.map(([, longitude]) => longitude);
  const [south, north] = [least(latitudes), most(latitudes)];
  const [west, east] = [least(longitudes), most(longitudes)];
  const narrow = Math.cos((((south + north) / 2) * Math.PI) / 180);
  const size = Math.max(north - south, (east - west) * narrow) || 1;
  const left = (SQUARE * (1 - ((east - west) * narrow) / size)) / 2;
  const bottom = (SQUARE * (1 - (north - south) / size)) / 2;
  const drawn = points.map(([latitude, longitude]) => {
    const x = bottom + (SQUARE * (latitude - south)) / size;
    const y = left + (SQUARE * (longitude - west) * narrow) / size;
    return `${x.toFixed(1)},${y.toFixed(1)}`;
  });
  return forCard(drawn.join(' '));
}

const movingTimeOf = ({ movingTime, time }: Sample): number => movingTime ?? time;

/** Seconds. Over fewer, a machine's whole metres and the error of two positions outweigh the way between them. */
const SPEED_SPAN = 15;
/** Seconds. Fewer between two pauses tell nothing, and the last speed holds. */
const SHORTEST_SPAN = 5;
/** Seconds. A treadmill's own clock and the phone's, which hears of it late, differ by less. */
const SHORTEST_PAUSE = 2;

/** At each sample, over the last stretch without a pause. Where that has just begun, over its first seconds. */
function speedsOf(samples: Sample[]): number[] {
  const secondsBetween = (from: number, to: number) => movingTimeOf(samples[to]!) - movingTimeOf(samples[from]!);
  // A pause that ends by itself ends a few steps late: their way counts, but their time doesn't.
  const followsPause = (i: number) =>
    i > 0 && samples[i]!.time - samples[i - 1]!.time - secondsBetween(i - 1, i) > SHORTEST_PAUSE;
  const speeds: number[] = [];
  let from = 0;
  let to = 0;
  for (let i = 0; i < samples.length; i++) {
    if (followsPause(i)) from = i;
    to = Math.max(to, i);
    while (secondsBetween(from, to) < SPEED_SPAN && to + 1 < samples.length && !followsPause(to + 1)) to++;
    while (from < i && secondsBetween(from + 1, to) >= SPEED_SPAN) from++;
    const seconds = secondsBetween(from, to);
    const way = Math.max(0, samples[to]!.distance - samples[from]!.distance);
    speeds.push(seconds < SHORTEST_SPAN ? (speeds.at(-1) ?? 0) : way / seconds);
  }
  return speeds;
}

type Sensor = Exclude<keyof Sample, 'time' | 'movingTime' | 'distance' | 'latitude' | 'longitude'>;

/** All that can be told from a run's samples alone, and from whether a phone has measured them. */
export function analyse(samples: Sample[], isPhone = false) {
  const values = (sensor: Sensor) => samples.map((sample) => sample[sensor]).filter((value) => value !== undefined);
  const [elevations, heartRates, cadences] = [values('elevation'), values('heartRate'), values('cadence')];
  const [powers, strides] = [values('power'), values('strideLength')];
  const [contacts, oscillations] = [values('groundContactTime'), values('verticalOscillation')];
  /** The app finds a value's distance by its place, so a sample without one keeps its own. */
  const stream = (sensor: Sensor) => (values(sensor).length > 0 ? samples.map((sample) => sample[sensor] ?? null) : []);
  const mean = (list: number[]) => (list.length ? list.reduce((sum, value) => sum + value, 0) / list.length : null);
  const orNone = (value: number) => (Number.isFinite(value) ? value : null);
  const moving = samples.map((sample) => ({ ...sample, time: movingTimeOf(sample) }));
  const speeds = speedsOf(samples);
  const points = samples
    .filter(({ latitude, longitude }) => latitude && longitude)
    .map(({ latitude, longitude }): [number, number] => [latitude!, longitude!]);

  const activity: Pick<
    Activity,
    'metresByMinute' | 'kmSplits' | 'mileSplits' | 'fastestTimes' | 'mapPolyline' | 'routeSVG'
  > = {
    metresByMinute: metresByMinute(samples),
    kmSplits: splitsOf(moving, 1000),
    mileSplits: splitsOf(moving, 1609.344),
    // A treadmill's first report comes a few metres after the start.
    fastestTimes: bestEfforts(onFoot([{ time: 0, distance: 0 }, ...samples])),
    mapPolyline: points.length > 1 ? encodePolyline(points) : null,
    routeSVG: points.length > 1 ? drawRoute(points) : null,
  };
  const summary = {
    maxSpeed: orNone(most(speeds)),
    elevationGain: elevations.length ? climbOf(samples, isPhone) : null,
    maxElevation: orNone(most(elevations)),
    minElevation: orNone(least(elevations)),
    averageHeartRate: mean(heartRates),
    maxHeartRate: orNone(most(heartRates)),
    minHeartRate: orNone(least(heartRates)),
    averageCadence: mean(cadences),
    maxCadence: orNone(most(cadences)),
    averagePower: mean(powers),
    maxPower: orNone(most(powers)),
    averageStrideLength: mean(strides),
    maxStrideLength: orNone(most(strides)),
    averageGroundContactTime: mean(contacts),
    maxGroundContactTime: orNone(most(contacts)),
    averageVerticalOscillation: mean(oscillations),
    maxVerticalOscillation: orNone(most(oscillations)),
  };
  const streams = {
    /** With the pauses. No screen asks for it. */
    time: samples.map(({ time }) => time),
    distance: samples.map(({ distance }) => distance),
    speed: speeds,
    elevation: stream('elevation'),
    heartRate: stream('heartRate'),
    cadence: stream('cadence'),
    power: stream('power'),
    strideLength: stream('strideLength'),
    groundContactTime: stream('groundContactTime'),
    verticalOscillation: stream('verticalOscillation'),
  };
  return { activity, summary, streams };
}
