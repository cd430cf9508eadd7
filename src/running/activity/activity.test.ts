import type { ActivityType, RunType } from '@/api/enums';
import { WORKOUT_COLOR_MAP } from '@/ui/theme/workoutColors';

import { summaryChartData, summaryChartMetrics } from './chartSeries';
import { filterActivitiesByType, getActivityColor, getActivityTypeString, type TypedActivity } from './kinds';
import { calcTargetPosition, calculateChartOpacity, getLapsToDisplay } from './lapBars';
import { getRunActivityMetadata } from './metadata';
import { filterOutStartAndEndOfRoute, getRouteSVG, isDrawableRoute } from './routeDrawing';
import { createActivityListSections, sortActivitiesByDate } from './sections';
import { calculateOutlierBounds, determineYRange } from './yRange';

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

test("activities fall into the months of the phone's calendar", () => {
  const late = { createdOn: +new Date(2024, 0, 31, 23, 30), summary: { distance: 5000, averageSpeed: 3 } };
  const earlier = { createdOn: +new Date(2024, 0, 2), summary: { distance: 1000, averageSpeed: 4 } };
  const early = { createdOn: +new Date(2024, 1, 1, 0, 30) };
  const undated = { createdOn: null };
  const all = [earlier, null, early, undated, late];
  expect(createActivityListSections(all)).toEqual([
    { title: 'February 2024', data: [early], numberOfRuns: 1, totalDistance: 0, averageSpeed: NaN },
    { title: 'January 2024', data: [late, earlier], numberOfRuns: 2, totalDistance: 6000, averageSpeed: 3.5 },
  ]);
  expect(sortActivitiesByDate(all, true)).toEqual([earlier, late, early, undated]);
});

describe('charts', () => {
  const near = (range: number[]) => range.map((value) => expect.closeTo(value, 2));

  test.each([
    [{ yValues: [] }, [0, 1]],
    [{ yValues: [100, 101, 102, 103, 400] }, [99.99, 340.31]],
    [{ yValues: [100, 101, 102, 103, 400], showHighValues: true }, [99.99, 400]],
    [{ yValues: [-2.5, 4], ignoreBounds: true }, [0, 4]],
    [{ yValues: [-2.5, 4], ignoreBounds: true, allowNegative: true }, [-2.51, 4]],
    [{ yValues: [12, 12.5, 13], minYRange: 3, ignoreBounds: true }, [11.99, 13]],
    [{ yValues: [12, 12.5, 13], minYRange: 3 }, [10.995, 13.995]],
    [{ yValues: [-1, 1] }, [0, 1]],
  ])('%j is drawn within %j', (options, range) => expect(determineYRange(options)).toEqual(near(range)));

  test.each([
    [[], 0, [0, 1]],
    [[3.1, 1.2, 3, 3], 0, [2.85, 3.1]],
    [[2, 3, 4, 5], -1.9, [3.8, 4.2]],
  ])('of %j at sensitivity %d, %j is in line', (yVals, rangeSensitivity, range) => {
    expect(calculateOutlierBounds({ yVals, rangeSensitivity })).toEqual(near(range));
  });

  test('series leave out what was not measured, and keep a depth below the sea in feet', () => {
    const streams = {
      distance: [null, 10, 20],
      speed: [0.5, 2],
      elevation: [-3.456, 0, NaN],
      heartRate: [0, null, 150],
    };
    expect(summaryChartData(streams, 'MILES')).toMatchObject({
      paceData: [{ x: 10, y: 804.672 }],
      elevationData: [{ x: 0, y: -11.34 }],
      hrData: [{ x: 20, y: 150 }],
      powerData: [],
    });
  });

  test('every figure of the summary makes a row, a zero too', () => {
    const summary = {
      maxSpeed: 1000 / 330,
      maxElevation: -4.2,
      averageHeartRate: 0,
      averageGroundContactTime: 0.2454,
      maxVerticalOscillation: 0.0912,
      averageStrideLength: 1.2,
      maxPower: null,
    };
    const rows = Object.values(summaryChartMetrics(summary, 'KILOMETERS')).flat();
    expect(rows.map(({ label, value }) => `${label}: ${value}`)).toEqual([
      'Max. Pace: 5:30 /km',
      'Max Elevation: -4 m',
      'Avg. HR: 0 bpm',
      'Avg. Ground Contact Time: 245 ms',
      'Max. Vertical Oscillation: 9.1 cm',
      'Avg. Stride Length: 1.20 m',
    ]);
  });

  test.each([
    [{ distance: 30, averageSpeed: 1.2, movingTime: 25_000 }, 3],
    [{ distance: 30, averageSpeed: 3.05, movingTime: 10_000 }, 4],
    [{ distance: 400, averageSpeed: 1.2, movingTime: 300_000 }, 4],
    [{ distance: 400, averageSpeed: 3, movingTime: 8000 }, 3],
  ])('with the last lap %j, %d are listed', (last, count) => {
    const laps = [...[3, 3.1, 3].map((averageSpeed) => ({ averageSpeed, distance: 1000, movingTime: 330_000 })), last];
    expect(getLapsToDisplay({ laps })).toHaveLength(count);
  });

  test('slower bars are shorter and more solid', () => {
    expect(calcTargetPosition(3, 5, true)).toBe(`${Math.exp(-1) * 100}%`);
    expect([5, 3].map((speed) => calculateChartOpacity(speed, 2, 5))).toEqual(near([0.5, 0.753]));
  });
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
