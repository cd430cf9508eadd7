import { summaryChartData, summaryChartMetrics } from './chartSeries';
import { calculateOutlierBounds, determineYRange } from './yRange';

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
});
