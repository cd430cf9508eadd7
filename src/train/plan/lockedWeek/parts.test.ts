import type { LockedTypeV3 } from '@/api/enums';

import { getLockedModalConfirmText, getLockedModalSubTitle, getLockedModalTitle } from './parts';

test.each<[LockedTypeV3 | undefined, string, RegExp, string]>([
  ['NOT_ACTIVE_WEEK', 'You’re moving too fast!', /^Please complete Week 3 before/, ''],
  ['FUTURE_WEEK_LOCKED', 'You’re moving too fast!', /^Complete Week 3 to see this week or skip ahead/, 'Skip ahead'],
  ['PAST_WEEK_LOCKED', 'Hold on, wait a sec!', /^Please uncomplete Week 2 first/, ''],
  ['UNCOMPLETE_TIME_LIMIT_REACHED', 'Hold on, wait a sec!', /ready in 4 days/, ''],
  ['LAST_WEEK_SKIPPED', 'Hold on, wait a sec!', /un-complete this week/, ''],
  ['NOT_LOCKED', 'Workout Locked', /^This workout is locked/, ''],
  [undefined, 'Workout Locked', /^This workout is locked/, ''],
])('explains %s in the third week', (lockedType, title, message, confirm) => {
  expect(getLockedModalTitle(lockedType)).toBe(title);
  expect(getLockedModalSubTitle({ lockedType, unlockedInDays: 4, activeWeekIndex: 2 })).toMatch(message);
  expect(getLockedModalConfirmText(lockedType)).toBe(confirm);
});

test('names no number of days that it doesn’t know', () => {
  const message = getLockedModalSubTitle({ lockedType: 'UNCOMPLETE_TIME_LIMIT_REACHED', unlockedInDays: null });
  expect(message).toMatch(/^This workout is locked/);
});
