import { updatedWatches, userHasWatchEnabled } from './watches';

test('only watches that got the workout later are named, in one order', () => {
  const times = { corosUpdatedAt: 5, garminUpdatedAt: 5, suuntoUpdatedAt: 5, oldTimestamp: 5 };
  expect(updatedWatches(times)).toEqual([]);
  expect(updatedWatches({ ...times, suuntoUpdatedAt: 9, corosUpdatedAt: 6 })).toEqual(['Coros', 'Suunto']);
});

test.each([
  [undefined, false],
  [{ garminToken: { accessToken: '' }, appleWatch: false }, false],
  [{ corosToken: { accessToken: 'token' } }, true],
  [{ appleWatch: true }, true],
])('%j has a watch: %s', (user, hasWatch) => expect(userHasWatchEnabled(user)).toBe(hasWatch));
