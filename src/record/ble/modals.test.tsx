import './engine';

import { act, screen } from '@testing-library/react';
import { type ReactNode, useEffect } from 'react';

import { backgroundClock } from '@/platform/backgroundClock';
import { clock } from '@/platform/clock';
import { simulatedDevice as phone } from '@/platform/simulator';
import { pass, press, renderInApp, settle } from '@/testing';
import { startAlarm } from '@/ui/feedback/startAlarm';

import { useBLE } from '../BLEProvider';
import { BLEDeviceListSection } from './BLEDeviceListSection';
import { TreadmillErrorModal } from './TreadmillErrorModal';
import { TreadmillListModal } from './TreadmillListModal';
import { TreadmillSafetyKeyModal } from './TreadmillSafetyKeyModal';

jest.mock('@/ui/feedback/startAlarm');

const CONNECT_FAILED = 'Device connection was unsuccessful. Please try again.';

function Configured({ children }: { children: ReactNode }) {
  const configure = useBLE((ble) => ble.configure);
  useEffect(() => void configure(), [configure]);
  return children;
}

const shows = (text: string) => screen.queryByText(text) !== null;
const pictures = () => screen.queryAllByRole('img').map((picture) => picture.getAttribute('aria-label'));
const canResume = () => screen.getByRole('button', { name: 'Resume' }).getAttribute('aria-disabled') !== 'true';

async function change(conditions: Parameters<typeof phone.bluetooth.set>[0]) {
  act(() => phone.bluetooth.set(conditions));
  await settle();
}

test('machines are listed by their signal, one without a value first', async () => {
  const devices = [-72, -115, null, -58, -85].map((rssi, at) => ({ id: `${at}`, name: 'Tr', localName: null, rssi }));
  await renderInApp(
    <BLEDeviceListSection
      devices={new Map(devices.map((device) => [device.id, device]))}
      onDeviceSelected={async () => {}}
      displayingConnectableDevices
    />,
  );
  expect(pictures()).toEqual([1, 5, 3, 2, 0].map((bars) => `Signal ${bars} of 5`));
  expect(screen.getAllByText('UNKNOWN')).toHaveLength(5);
});

test('the list searches while it is open, connects, says what the machine can do, and disconnects', async () => {
  const deviceConnected = jest.fn();
  const list = (isOpen: boolean) => (
    <Configured>
      <TreadmillListModal isOpen={isOpen} deviceConnected={deviceConnected} />
    </Configured>
  );
  phone.bluetooth.set({ inReach: false });
  const { rerender } = await renderInApp(list(true));
  expect(shows('Searching for devices...')).toBe(true);
  await change({ inReach: true });
  expect(shows('Searching for devices...')).toBe(false);

  await press(/ReadOnly-0:02/);
  expect(deviceConnected.mock.calls).toEqual([[phone.bluetooth.peripheral('readOnly')]]);
  expect(pictures().slice(0, 3)).toEqual(['Read Data', 'No Speed Control', 'No Incline Control']);
  await press(screen.getByRole('checkbox'));
  expect([phone.bluetooth.connected(), screen.queryByRole('checkbox')]).toEqual([[], null]);

  await rerender(list(false));
  expect(phone.bluetooth.isScanning()).toBe(false);
  await rerender(list(true));
  await press(/RowingMachine/);
  expect([shows('The selected device is not compatible.'), screen.queryByRole('progressbar')]).toEqual([true, null]);
  expect(deviceConnected).toHaveBeenCalledTimes(1);
});

test('a run is resumed only with a machine that was chosen in this opening and is still connected', async () => {
  const [onTryAgain, deviceConnected] = [jest.fn(), jest.fn()];
  const alert = (isOpen: boolean) => (
    <Configured>
      <TreadmillErrorModal {...{ isOpen, onTryAgain, deviceConnected }} onConnectAnother={() => {}} />
    </Configured>
  );
  const { rerender } = await renderInApp(alert(true));
  await press(/FullControl/);
  expect(canResume()).toBe(true);

  await change({ inReach: false });
  expect([canResume(), screen.queryByRole('checkbox')]).toEqual([false, null]);
  await press(/FullControl/);
  expect([canResume(), shows(CONNECT_FAILED), phone.bluetooth.isScanning()]).toEqual([false, true, true]);

  await change({ inReach: true });
  await press(/FullControl/);
  await press('Resume');
  expect([onTryAgain.mock.calls.length, deviceConnected.mock.calls.length, shows(CONNECT_FAILED)]).toEqual([
    1,
    2,
    false,
  ]);

  await rerender(alert(false));
  await rerender(alert(true));
  expect(canResume()).toBe(false);
});

test('whoever chooses another machine while one is slow to answer isn’t told of a failure', async () => {
  const deviceConnected = jest.fn();
  await renderInApp(
    <Configured>
      <TreadmillErrorModal isOpen onTryAgain={() => {}} onConnectAnother={() => {}} deviceConnected={deviceConnected} />
    </Configured>,
  );
  const rows = [/ReadOnly/, /FullControl/].map((name) => screen.getByRole('button', { name }));
  act(() => rows.forEach((row) => row.click()));
  await settle();
  expect(deviceConnected.mock.calls).toEqual([[phone.bluetooth.peripheral('full')]]);
  expect([canResume(), shows(CONNECT_FAILED)]).toEqual([true, false]);
});

describe('the safety key', () => {
  const silence = jest.fn();
  const onConfirm = jest.fn();
  const alert = (isOpen: boolean) => <TreadmillSafetyKeyModal isOpen={isOpen} onConfirm={onConfirm} />;

  beforeEach(() => {
    jest.clearAllMocks();
    jest.mocked(startAlarm).mockReturnValue(silence);
    phone.clock.stop();
  });

  test.each(['Tap to cancel alarm', 'End Workout'])('sounds after ten seconds, until "%s"', async (button) => {
    await renderInApp(alert(true));
    await pass(9000);
    expect(screen.getByTestId('alarm-fill').style.width).toBe('90%');
    expect(startAlarm).not.toHaveBeenCalled();
    await pass(20_000);
    expect([jest.mocked(startAlarm).mock.calls.length, silence.mock.calls.length]).toEqual([1, 0]);
    await press(button);
    expect([silence.mock.calls.length, shows('Tap to cancel alarm')]).toEqual([1, false]);
    expect(onConfirm).toHaveBeenCalledTimes(button === 'End Workout' ? 1 : 0);
  });

  test('sounds while timers rest and the machine is silent', async () => {
    const background = jest.spyOn(backgroundClock, 'start').mockReturnValue(() => {});
    const timers = jest.spyOn(clock, 'setInterval').mockReturnValue(0);
    await renderInApp(alert(true));
    await pass(10_000);
    act(() => background.mock.calls[0]![0].onTick());
    expect(startAlarm).toHaveBeenCalledTimes(1);
    [background, timers].forEach((spy) => spy.mockRestore());
  });

  test('an alarm that was cancelled stays silent, and the next opening counts from ten', async () => {
    const { rerender } = await renderInApp(alert(true));
    await pass(4000);
    await press('Tap to cancel alarm');
    await pass(20_000);
    await rerender(alert(false));
    await rerender(alert(true));
    await pass(9000);
    expect(startAlarm).not.toHaveBeenCalled();
    await pass(1000);
    expect(startAlarm).toHaveBeenCalledTimes(1);
  });
});

test('a touch that was meant for what a lost link covers presses nothing', async () => {
  phone.clock.stop();
  await renderInApp(
    <TreadmillErrorModal isOpen deviceConnected={jest.fn()} onTryAgain={jest.fn()} onConnectAnother={jest.fn()} />,
  );
  expect(screen.queryByTestId('alert-shield')).not.toBe(null);
  await pass(1500);
  expect(screen.queryByTestId('alert-shield')).toBe(null);
});
