import { fireEvent, render, screen } from '@testing-library/react';
import type { ComponentProps } from 'react';

import { LockedTypeV3 } from '@/api/enums';
import { logger } from '@/services/logger';

import { AppCheckbox } from '.';

const { FutureWeekLocked, NotActiveWeek } = LockedTypeV3;

test.each<[string, ComponentProps<typeof AppCheckbox>]>([
  ['Easy run', { isChecked: true, isSkipped: true }],
  ['Easy run, skipped', { isSkipped: true, locked: { isLocked: true } }],
  ['Easy run, locked', { locked: { isLocked: true } }],
  ['Easy run, locked', { locked: { isLocked: true, lockedType: FutureWeekLocked } }],
  // These explain themselves when pressed.
  ['Easy run', { locked: { isLocked: true, lockedType: NotActiveWeek } }],
  ['Easy run', { locked: { isLocked: false, lockedType: FutureWeekLocked } }],
])('says "%s" for %j', (name, props) => {
  render(<AppCheckbox aria-label="Easy run" {...props} />);
  const box = screen.getByRole('checkbox', { name });
  expect(box.getAttribute('aria-checked')).toBe(String(props.isChecked === true));
});

test('tells in its event what the tap does', () => {
  const log = jest.spyOn(logger, 'info').mockImplementation();
  const props = { 'aria-label': 'Easy run', trackingEvent: { name: 'Week Workout Checkbox' } };
  const { rerender } = render(<AppCheckbox {...props} />);
  fireEvent.click(screen.getByRole('checkbox'));
  rerender(<AppCheckbox {...props} isChecked />);
  fireEvent.click(screen.getByRole('checkbox'));
  expect(log.mock.calls.flat()).toEqual(['"Week Workout Checkbox Checked"', '"Week Workout Checkbox Unchecked"']);
});

test('a disabled box that is skipped can still be taken up again', () => {
  const [onPress, onPressSkip] = [jest.fn(), jest.fn()];
  render(<AppCheckbox isSkipped disabled enabledAppearance onPress={onPress} onPressSkip={onPressSkip} />);
  fireEvent.click(screen.getByRole('checkbox'));
  expect(onPress).not.toHaveBeenCalled();
  expect(onPressSkip).toHaveBeenCalledTimes(1);
});
