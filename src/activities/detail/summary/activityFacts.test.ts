/*
 * Checks the functions that turn a fetched activity into what the summary and the share cards
 * show, without rendering anything or asking a server. Two small builders make the activities, and
 * most tests are tables whose rows sit on either side of a limit.
 */
import {
  areLapsWorthShowing,
  bestEffortsOf,
  displayNameOf,
  type FullActivity,
  lapsOf,
  plannedStepsOf,
} from './activityFacts';
import { decodePolyline } from './decodePolyline';
import { graphsOf } from './graphs';
import { shareWorkoutData } from './shareWorkoutData';

/**
 * Two of these in a row are the smallest workout in which joined and separate rests differ: one
 * step against two.
 */
const rest = (id: string) => ({ id, type: 'WorkoutStep', intensity: 'REST', durationType: 'TIME', durationValue: 60 });

/**
 * The given fields are spread last and replace whole values: a test that passes its own plan
 * metadata loses the default day. The cast is needed because only some fields are filled in.
 */
const planned = (fields: object) =>
  ({
    id: 'a',
    type: 'RUN',
    recordType: 'PHONE',
    plannedWorkoutMetadataV2: {
      day: { runTitle: 'Repeats', runType: 'INTERVALS', stepsV2: [rest('1'), rest('2')] },
      planDetails: { planLength: 12 },
    },
    ...fields,
  }) as FullActivity;

// The space before the signature stays, so the first expected name ends in a blank. Null and an
// empty name both fall back to the kind of activity.
test.each([
  ['Lunch loop with Kelvo ✅', 'RUN', 'Lunch loop '],
  ['', 'RUN', 'run'],
  [null, 'STRENGTH', 'strength'],
] as const)('the name %j of a %s is shown as "%s"', (name, type, shown) => {
  expect(displayNameOf({ name, type })).toBe(shown);
});

// The limit for the watch is exclusive: at that very millisecond the rests are still two steps,
// one later they are joined. Laps by hand are joined at any time, and an import has no steps at
// all.
test.each([
  ['APPLE_WATCH', 1_670_594_400_000, 2],
  ['APPLE_WATCH', 1_670_594_400_001, 1],
  ['GARMIN', 1_670_594_400_001, 2],
  ['MANUAL', 0, 1],
  ['STRAVA', 0, undefined],
])('two rests are, for %s at %d, %p steps', (recordType, createdOn, count) => {
  expect(plannedStepsOf(planned({ recordType, createdOn }))?.length).toBe(count);
});

test.each([
  ['PHONE', 'RUN', ['1', '2']],
  ['PHONE', 'INDOOR_RUN', ['3']],
  ['GARMIN', 'INDOOR_RUN', ['1', '2']],
])('only the phone follows the steps for treadmills: %s, %s', (recordType, type, ids) => {
  // The two lists share no id, so the ids alone tell which one was followed.
  const day = { runTitle: 'Hills', stepsV2: [rest('1'), rest('2')], treadmill: { id: 't', stepsV2: [rest('3')] } };
  const steps = plannedStepsOf(planned({ recordType, type, plannedWorkoutMetadataV2: { day } }));
  expect(steps?.map(({ id }) => id)).toEqual(ids);
});

// Laps by hand come in seconds and stay as they are; 95,400 ms become 95.4 and are rounded down.
test.each([
  ['MANUAL', 95],
  ['GARMIN', 95_400],
])('a %s lap of 95 seconds lasts as long', (recordType, totalTime) => {
  expect(lapsOf(planned({ recordType, laps: [{ distance: 400, totalTime }] }))).toMatchObject([{ totalTime: 95 }]);
});

// The default day makes this an interval run, for which lapsOf passes -1.9 instead of 0. Only then
// is the last lap of 30 m dropped.
test('a stray last lap is judged more strictly after intervals', () => {
  const laps = [
    ...[2, 2, 2, 5, 5, 5].map((averageSpeed) => ({ distance: 400, averageSpeed })),
    { distance: 30, averageSpeed: 2.2 },
  ];
  expect(lapsOf(planned({ laps }))).toHaveLength(6);
  expect(lapsOf(planned({ laps, plannedWorkoutMetadataV2: null }))).toHaveLength(7);
});

// Automatic means less than 70 m off the unit for each lap: 940 and 1060 are 60 off, while 1070 is
// exactly 70 off and so counts as the runner's own. A missing distance does too, and a single lap
// is not shown even with a plan.
test.each([
  [[940, 1060, 1000], false, false],
  [[1609, 1560], false, false],
  [[940, 1060, 1000], true, true],
  [[1000, 1070], false, true],
  [[1000, null], false, true],
  [[400], true, false],
])('laps of %j m, planned: %p, are shown: %p', (distances, isPlanned, isShown) => {
  const steps = isPlanned ? plannedStepsOf(planned({})) : [];
  expect(
    areLapsWorthShowing(
      distances.map((distance) => ({ distance })),
      steps,
    ),
  ).toBe(isShown);
});

// A time of 0 and a missing type drop out, and the kilometre moves ahead of the longer distance.
test('best efforts are the timed ones, shortest first', () => {
  const fastestTimes = [
    { type: 'FIVEKM', time: 1_500_000, distance: 5000 },
    { type: 'MILE', time: 0, distance: 1609 },
    { type: null, time: 9, distance: 9 },
    { type: 'KM', time: 280_000, distance: 1000 },
  ] as const;
  // The spread turns the readonly tuple into an ordinary array.
  expect(bestEffortsOf({ fastestTimes: [...fastestTimes], pbs: ['FIVEKM'], activePbs: null })).toEqual([
    { type: 'KM', time: 280_000, isPb: false, isActivePb: false },
    { type: 'FIVEKM', time: 1_500_000, isPb: true, isActivePb: false },
  ]);
});

test('a route is decoded, without a point that was cut off', () => {
  const route = [
    { latitude: 38.5, longitude: -120.2 },
    { latitude: 40.7, longitude: -120.95 },
    { latitude: 43.252, longitude: -126.453 },
  ];
  expect(decodePolyline('_p~iF~ps|U_ulLnnqC_mqNvxq`@')).toEqual(route);
  // The cut falls inside the third longitude. Reading on past the end gives NaN, which ends the
  // number but moves the index beyond the length, so that point is not added.
  expect(decodePolyline('_p~iF~ps|U_ulLnnqC_mqNvx')).toEqual(route.slice(0, 2));
});

// The linked plan's 16 weeks win over the 12 in the activity. The undrawable route and the empty
// description both come out as undefined.
test.each([
  [undefined, 12],
  [{ id: 'plan', planLength: 16 }, 16],
])('the share record of plan %j is %d weeks long, and holds no broken drawing', (linkedPlan, planLength) => {
  const shown = { unit: 'MILES' as const, routeCoordinates: [], graphs: graphsOf(null, 'MILES', '#000000') };
  const data = shareWorkoutData(planned({ routeSVG: 'NaN,NaN ', description: '' }), {
    ...shown,
    params: { activityId: 'a', linkedPlan },
  });
  expect(data).toMatchObject({ planLength, runTitle: 'Repeats', uomShort: 'mi', paceGraph: { units: 'min/mi' } });
  expect([data.routeSVGPath, data.activityDescription]).toEqual([undefined, undefined]);
});
