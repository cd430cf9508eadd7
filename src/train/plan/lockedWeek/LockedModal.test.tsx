import { press, renderInApp, server, toast } from '@/testing';

import { LockedModal } from './LockedModal';

const refusedWith = (__typename: string) => ({ data: { skipToWeek: { __typename, message: null } } });

test.each([
  ['the week’s skip is used up', refusedWith('UpdateOrderEditLimit'), 'You can only skip once per week'],
  ['the plan is over', refusedWith('UpdateOrderTimeLimit'), 'Something went wrong, please try again'],
  ['the request is lost', { errors: [{ message: 'Out of order' }] }, 'Something went wrong, please try again'],
])('closes with a word about it when %s', async (_, answer, message) => {
  server.on('SkipToWeek', answer);
  const onClose = jest.fn();
  const locked = { isLocked: true, lockedType: 'FUTURE_WEEK_LOCKED' } as const;
  await renderInApp(<LockedModal lockedModalObject={{ showModal: true, locked, weekId: 'week' }} onClose={onClose} />);
  await press('Skip ahead');
  expect(server.requests[0]!.variables).toEqual({ input: { weekId: 'week' } });
  expect(toast()).toBe(message);
  expect(onClose).toHaveBeenCalledTimes(1);
});
