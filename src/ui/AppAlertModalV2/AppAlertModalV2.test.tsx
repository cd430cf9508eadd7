import { act, fireEvent, render, screen } from '@testing-library/react';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import { simulatedDevice } from '@/platform/simulator';

import { AppAlertModalV2 } from '.';
import type { AppAlertModalV2Props } from './types';

const onClose = jest.fn();
const metrics = { frame: { x: 0, y: 0, width: 360, height: 640 }, insets: { top: 0, left: 0, right: 0, bottom: 0 } };

function show(props: Partial<AppAlertModalV2Props>) {
  render(
    <SafeAreaProvider initialMetrics={metrics}>
      <AppAlertModalV2 isOpen onClose={onClose} title="Safety key pulled" {...props} />
    </SafeAreaProvider>,
  );
}

beforeEach(() => {
  onClose.mockClear();
  simulatedDevice.reset();
  simulatedDevice.system.set({ reducedMotion: true });
});

test.each([
  [true, 1],
  [false, 0],
])('a notification while it is open: %s asks it to close %d times', (isOpen, times) => {
  show({ isOpen });
  act(() => simulatedDevice.notifications.send({}));
  expect(onClose).toHaveBeenCalledTimes(times);
});

test.each([
  [false, 1],
  [true, 0],
])('Escape does what the close button does; hidden: %s', (hideCloseBtn, times) => {
  show({ hideCloseBtn });
  fireEvent.keyUp(document, { key: 'Escape' });
  expect(onClose).toHaveBeenCalledTimes(times);
});

test('a button needs a text, and leaves closing to its caller', () => {
  const onPress = jest.fn();
  show({ hideCloseBtn: true, confirmBtn: { text: 'Stop alarm', onPress }, secondaryBtn: { text: '' } });
  fireEvent.click(screen.getByRole('button'));
  expect(onPress).toHaveBeenCalled();
  expect(onClose).not.toHaveBeenCalled();
});
