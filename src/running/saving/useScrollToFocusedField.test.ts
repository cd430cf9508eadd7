import { renderHook } from '@testing-library/react';
import { Platform, type ScrollViewInstance, type TextInputInstance } from 'react-native';

import { simulatedDevice } from '@/platform/simulator';

import { useScrollToFocusedField } from './useScrollToFocusedField';

test('an iPhone scrolls to the field while its keyboard is still rising', () => {
  jest.spyOn(Platform, 'select').mockReturnValue(undefined);
  simulatedDevice.phone.set({ platform: 'ios' });
  simulatedDevice.clock.stop();
  const scrollResponderScrollNativeHandleToKeyboard = jest.fn();
  const scrollView = { current: { scrollResponderScrollNativeHandleToKeyboard } as unknown as ScrollViewInstance };
  const field = {} as TextInputInstance;
  renderHook(() => useScrollToFocusedField(scrollView, 180)).result.current(field);
  simulatedDevice.clock.advance(150);
  expect(scrollResponderScrollNativeHandleToKeyboard).toHaveBeenCalledWith(field, 180, true);
});
