/*
 * Checks the group through its accessible roles and states, first with a single value and then
 * with a list.
 */
import { fireEvent, render, screen } from '@testing-library/react';

import { AppRadioGroup } from '.';

/**
 * The values 3, 4 and 5 sit at indexes 0, 1 and 2, so value and index can't be confused in the
 * assertions.
 */
const options = [3, 4, 5].map((value) => ({ value, label: `${value} days` }));
const checked = (role: string) => screen.getAllByRole(role).map((row) => row.getAttribute('aria-checked'));

test('shows the answer it is given and reports the one that is tapped', () => {
  const setValue = jest.fn();
  const props = { trackingId: 'Days', options, setValue };
  const { rerender } = render(
    <AppRadioGroup {...props} value={4} disabledOptions={[options[2]!]} disabledText=" – too few" />,
  );
  expect(checked('radio')).toEqual(['false', 'true', 'false']);
  fireEvent.click(screen.getByRole('radio', { name: /too few/ }));
  fireEvent.click(screen.getByRole('radio', { name: '3 days' }));
  // One call only: the disabled row reported nothing.
  expect(setValue.mock.calls).toEqual([[3, 0]]);
  // Still 4, because the props haven't changed and the group keeps no answer itself.
  expect(checked('radio')).toEqual(['false', 'true', 'false']);

  // An equal copy of an option disables nothing.
  rerender(<AppRadioGroup {...props} value={[3, 5]} disabledOptions={[{ ...options[2]! }]} />);
  expect(checked('checkbox')).toEqual(['true', 'false', 'true']);
  fireEvent.click(screen.getByRole('checkbox', { name: '5 days' }));
  // A chosen answer is reported like any other; dropping it from the list is the caller's job.
  expect(setValue).toHaveBeenLastCalledWith(5, 2);
});
