import {
  determineDeviceCapabilities,
  getEventTypeFromFitnessMachineStatus,
  getSpeedRangeFromData,
  getTrainingStatusTypeFromData,
  inclineCommand,
  ofMachine,
  speedCommand,
} from './protocol';
import { carryOver, createRecordGatherer, decodeTreadmillData, joinParts } from './treadmillData';

const bytes = (hex: string) => (hex.match(/\w\w/g) ?? []).map((byte) => parseInt(byte, 16));

describe('Treadmill Data', () => {
  test.each([
    [
      'a plain record',
      '0c04 1a04 d20400 1400 0b00 5802',
      { speed: 1050, totalDistance: 1234, inclination: 20, rampAngleSetting: 11, elapsedTime: 600 },
    ],
    [
      'every field',
      'fe1f e803 8403 a08601 f1ff f7ff 7800 1400 02 01 2c01 5802 0a 96 5a 100e 3c00 9cff fa00',
      {
        ...{ speed: 1000, averageSpeed: 900, totalDistance: 100_000, inclination: -15, rampAngleSetting: -9 },
        ...{ positiveElevationGain: 120, negativeElevationGain: 20, pace: 2, averagePace: 1, totalEnergy: 300 },
        ...{ energyPerHour: 600, energyPerMinute: 10, heartRate: 150, metabolicEquivalent: 90, elapsedTime: 3600 },
        ...{ remainingTime: 60, forceOnBelt: -100, powerOutput: 250 },
      },
    ],
    ['a first part, without speed', '0500 f40100', { totalDistance: 500 }],
    ["a packet of the maker's own", '0120 630000', {}],
    ["the maker's own field at the end", '0024 2003 1e00 630000', { speed: 800, elapsedTime: 30 }],
    ['a field cut in two', '0404 2003 f40100 2c', { speed: 800, totalDistance: 500 }],
    ['a cut field, whose rest is no shorter one', '0401 2003 f401', { speed: 800 }],
    ['figures that are not available', '8804 2003 ff7f ff7f ffff ffff ff 1e00', { speed: 800, elapsedTime: 30 }],
    ['paces of two bytes', '6004 2003 e100 e600 1e00', { speed: 800, elapsedTime: 30 }],
    ['flags alone', '0000', {}],
    ['one byte', '0c', {}],
    ['nothing', '', {}],
  ])('%s', (_, hex, report) => expect(decodeTreadmillData(bytes(hex))).toEqual(report));

  test.each([
    ['speed last', ['0500 f40100', '0120 630000', '0004 2003 1e00']],
    ['speed first', ['0004 2003 1e00', '0500 f40100']],
    ['speed in both', ['0004 2003 1e00', '0400 2003 f40100']],
  ])('a record in parts, %s, loses nothing to the window', (_, parts) => {
    const records = createRecordGatherer(1000);
    const reports = [0, 500, 1000, 1500, 2000]
      .flatMap((time) => parts.map((part, index) => records.take(bytes(part), time + index)))
      .flatMap((record) => (record ? [joinParts(record)] : []));
    const whole = { speed: 800, totalDistance: 500, elapsedTime: 30 };
    expect(reports.slice(1)).toEqual([whole, whole]);
  });

  test('what is shown keeps speed and counters, and nothing else', () => {
    const before = carryOver({ speed: 800, totalDistance: 500, heartRate: 140 });
    expect(carryOver({ elapsedTime: 30 }, before)).toEqual({
      speed: 800,
      totalDistance: 500,
      totalEnergy: 0,
      elapsedTime: 30,
    });
  });
});

test('a machine is graded by what its fitness service offers', () => {
  const readable = (['FITNESS_MACHINE_STATUS', 'FITNESS_MACHINE_FEATURE', 'TREADMILL_DATA'] as const).map(ofMachine);
  const control = ofMachine('FITNESS_MACHINE_CONTROL_POINT');
  const offers = [
    [...readable, control],
    [...readable, { ...control, service: 'another' }],
    [...readable.slice(1), control],
  ];
  expect(offers.map(determineDeviceCapabilities)).toEqual(['ALL', 'READ', 'NONE']);
});

test.each([
  ['0202', 'DevicePaused'],
  ['0201', 'DeviceStopped'],
  ['02', 'DeviceStopped'],
  ['03', 'SafetyKeyPulled'],
  ['040000', 'DeviceStarted'],
  ['050203', 'Other'],
  ['', 'Other'],
])('machine status %s is %s', (hex, event) => expect(getEventTypeFromFitnessMachineStatus(bytes(hex))).toBe(event));

test.each([
  ['000d', 'Running'],
  ['010d 52756e', 'Running'],
  ['0101 49646c650d', 'Idle'],
  ['0002', 'Other'],
  ['', 'Other'],
])('training status %s is %s', (hex, status) => expect(getTrainingStatusTypeFromData(bytes(hex))).toBe(status));

test.each([
  ['5000 9808 0a00', { min: 0.8, max: 22 }],
  ['5000 9808', { min: 0, max: 20 }],
  ['0000 0000 0000', { min: 0, max: 20 }],
  ['5008 9808 0a00', { min: 0, max: 20 }],
  ['5000 98e8 0a00', { min: 0, max: 20 }],
])('speed range %s', (hex, range) => expect(getSpeedRangeFromData(bytes(hex))).toEqual(range));

test.each([
  [10.5, '02 1a04'],
  [10.45, '02 1a04'],
  [1.1, '02 6f00'],
  [2.3, '02 e600'],
  [0.2, '02 6400'],
  [25, '02 4a06'],
  [NaN, undefined],
])('%d km/h, on a machine for 1 to 16.1, is sent as %s', (kmh, hex) => {
  expect(speedCommand(kmh, { min: 1, max: 16.1 })?.bytes).toEqual(hex && bytes(hex));
});

test.each([
  [57.6, '03 3a00'],
  [100.4, '03 6400'],
  [-0.4, '03 0000'],
  [100.5, undefined],
  [-1, undefined],
  [NaN, undefined],
])('an incline of %d is sent as %s', (tenths, hex) => expect(inclineCommand(tenths)?.bytes).toEqual(hex && bytes(hex)));
