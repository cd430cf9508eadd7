import { render, screen } from '@testing-library/react';
import { AccessibilityInfo } from 'react-native';

import { simulatedDevice } from '@/platform/simulator';

import { AlertText } from '.';

beforeEach(() => simulatedDevice.reset());

test.each([
  ['ios', ['No signal', 'Too late']],
  // It reads live regions by itself.
  ['android', []],
] as const)('what went wrong is read out once on %s', (platform, announced) => {
  const announce = jest.spyOn(AccessibilityInfo, 'announceForAccessibility').mockReset();
  simulatedDevice.phone.set({ platform });
  const { rerender } = render(<AlertText>No signal</AlertText>);
  rerender(<AlertText type="bodyXs">No signal</AlertText>);
  rerender(<AlertText>Too late</AlertText>);
  expect(announce.mock.calls.flat()).toEqual(announced);
  expect(screen.getByRole('alert').getAttribute('aria-live')).toBe('polite');
});
