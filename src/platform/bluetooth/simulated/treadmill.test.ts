/*
 * Works a machine from its console and checks what the app hears through its monitors. Each test
 * starts with a fresh link whose status messages are kept as hex, while data packets count only as
 * "report".
 */
import { simulatedDevice as phone } from '@/platform/simulator';

import { bluetooth } from '..';
import { fullUuid } from '../common';

const machine = phone.bluetooth;
const { id } = machine.peripheral('full');
const told: string[] = [];

beforeEach(async () => {
  phone.reset();
  // Time then moves only by `advance`, which makes the number of reports exact.
  phone.clock.stop();
  told.length = 0;
  await bluetooth.connect(id);
  for (const from of ['2acd', '2ada'])
    await bluetooth.monitor(id, { service: fullUuid('1826'), characteristic: fullUuid(from) }, (value) =>
      told.push(from === '2acd' ? 'report' : Buffer.from(value).toString('hex')),
    );
});

test.each([
  [0.01, 10.07, 10.07, '05ef03'],
  [0.1, 10.07, 10.1, '05f203'],
  [0.1609344, 10, 9.978, '05e603'],
  [0.1609344, 22, 22, '059808'],
  [1, 0.8, 1, '056400'],
  [0.5, 0.9, 1, '056400'],
])('in steps of %d km/h, %d is %d', (speedStep, given, target, status) => {
  machine.set({ speedStep });
  machine.setSpeed(given);
  // The second setting must stay silent, so just one status is expected.
  machine.set({ tellsTarget: false });
  machine.setSpeed(given);
  expect(machine.belt().target).toBeCloseTo(target, 3);
  expect(told).toEqual([status]);
});

test('a belt and its reports go on from where they are at another pace', () => {
  machine.press('start');
  machine.setSpeed(10);
  phone.clock.advance(2000);
  machine.set({ acceleration: 0.5, reportPeriodMs: 2000 });
  expect(machine.belt()).toMatchObject({ speed: 4, seconds: 2 });
  told.length = 0;
  phone.clock.advance(4000);
  // Four seconds at 0.5 add 2 km/h to the 4, and bring two reports at the new period.
  expect([machine.belt().speed, told]).toEqual([6, ['report', 'report']]);
});
