import type { ActivityType, RunType } from '@/api/enums';
import { simulatedDevice } from '@/platform/simulator';
import { WORKOUT_COLOR_MAP } from '@/ui/theme/workoutColors';

import { filterActivitiesByType, getActivityColor, getActivityTypeString, type TypedActivity } from './kinds';
import { getRunActivityMetadata } from './metadata';
import { filterOutStartAndEndOfRoute, getRouteSVG, isDrawableRoute } from './routeDrawing';
import { createActivityListSections, sortActivitiesByDate } from './sections';

const run = (runType: RunType, isInstant = false) => ({ day: { runTitle: null, runType, isInstant } });

describe('what kind an activity is', () => {
  test.each<[TypedActivity, RunType | undefined]>([
    [{ instantWorkoutMetadata: run('HILLS', true), plannedWorkoutMetadataV2: run('TEMPO') }, 'HILLS'],
    [{ instantWorkoutMetadata: run('HILLS'), plannedWorkoutMetadataV2: run('TEMPO') }, 'TEMPO'],
    [{ plannedWorkoutMetadataV2: { day: { strengthTitle: '' } }, plannedWorkoutMetadata: run('RACE') }, 'RACE'],
    [{ plannedWorkoutMetadataV2: { day: null } }, undefined],
  ])('its run is looked up in %j', (activity, runType) => {
    expect(getRunActivityMetadata(activity)?.runType).toBe(runType);
  });

  test('the older metadata names a run, but colours it only beside the newer', () => {
    const activity: TypedActivity = { type: 'RUN', runType: 'EASY_RUN', plannedWorkoutMetadata: run('TEMPO') };
    expect(getActivityTypeString(activity)).toBe('Tempo');
    expect(getActivityColor(activity)).toBe(WORKOUT_COLOR_MAP('EASY_RUN'));
    expect(getActivityColor({ ...activity, plannedWorkoutMetadataV2: null })).toBe(WORKOUT_COLOR_MAP('TEMPO'));
    expect(getActivityTypeString({ type: 'INDOOR_RUN' })).toBe('Free Run');
    expect(getActivityTypeString({ type: 'RUN', runType: 'FARTLEK' as RunType })).toBe('Run');
  });

  test.each<[(RunType | ActivityType)[], string[]]>([
    [['FREE_RUN'], ['one-off', 'called easy']],
    [
      ['EASY_RUN', 'STRENGTH'],
      ['planned', 'strength'],
    ],
    [[], []],
  ])('filtering by %j keeps %j', (values, kept) => {
    const activities: (TypedActivity & { id: string })[] = [
      { id: 'planned', type: 'RUN', plannedWorkoutMetadataV2: run('EASY_RUN') },
      { id: 'one-off', type: 'RUN', plannedWorkoutMetadataV2: null, instantWorkoutMetadata: run('EASY_RUN', true) },
      { id: 'called easy', type: 'INDOOR_RUN', runType: 'EASY_RUN', plannedWorkoutMetadataV2: null },
      { id: 'strength', type: 'STRENGTH', plannedWorkoutMetadataV2: null },
      { id: 'plan not fetched', type: 'RUN' },
    ];
    expect(filterActivitiesByType(activities, values).map(({ id }) => id)).toEqual(kept);
  });
});

test("activities fall into the months of the phone's calendar, one without a date into the present", () => {
  simulatedDevice.clock.set(new Date(2024, 2, 1));
  const late = { createdOn: +new Date(2024, 0, 31, 23, 30), summary: { distance: 5000, averageSpeed: 3 } };
  const earlier = { createdOn: +new Date(2024, 0, 2), summary: { distance: 1000, averageSpeed: 4 } };
  const early = { createdOn: +new Date(2024, 1, 1, 0, 30) };
  const undated = { createdOn: null };
  const all = [earlier, null, early, undated, late];
  expect(createActivityListSections(all)).toEqual([
    { title: 'March 2024', data: [undated], numberOfRuns: 1, totalDistance: 0, averageSpeed: NaN },
    { title: 'February 2024', data: [early], numberOfRuns: 1, totalDistance: 0, averageSpeed: NaN },
    { title: 'January 2024', data: [late, earlier], numberOfRuns: 2, totalDistance: 6000, averageSpeed: 3.5 },
  ]);
  expect(sortActivitiesByDate(all, true)).toEqual([earlier, late, early, undated]);
});

describe('routes', () => {
  const METERS_PER_DEGREE = 111_195.08;
  const north = (...meters: number[]) => meters.map((each) => ({ latitude: each / METERS_PER_DEGREE, longitude: 7 }));

  test('latitude runs along x, and a route without extent is none', () => {
    const corner = [
      { latitude: '50', longitude: '8' },
      { latitude: 52, longitude: 8 },
      { latitude: 51, longitude: 9 },
    ];
    expect(getRouteSVG(500, corner)).toBe('0,0 500,0 250,500 ');
    expect(isDrawableRoute(getRouteSVG(500, north(0, 100)))).toBe(false);
  });

  test.each([
    [[0, 350], []],
    [
      [0, 401],
      [200, 201],
    ],
    [
      [0, 150, 300, 700, 900, 1000],
      [200, 300, 700, 800],
    ],
  ])('of the route %j, %j is left without its ends', (route, left) => {
    const cut = filterOutStartAndEndOfRoute(north(...route), 200);
    expect(cut.map(({ latitude }) => Math.round(latitude * METERS_PER_DEGREE))).toEqual(left);
  });
});
