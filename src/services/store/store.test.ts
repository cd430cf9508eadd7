import {
  checkPhoneWorkoutIsBackedUp,
  clearMkkvStorageOnSignOut,
  clearWorkoutsFromMkkvStorage,
  deleteWorkoutFromMkkvStorage,
  getActivitySyncPreferencesFromMkkvStorage,
  getLiveActivityIdFromMkkvStorage,
  getNumberFromMkkvStorage,
  getObjectFromMkkvStorage,
  getStringFromMkkvStorage,
  getWorkoutIdsFromMmkvStorage,
  getWorkoutsFromMkkvStorage,
  MkkvStorage,
  overrideWorkoutsInMkkvStorage,
  setAppleHealthWorkoutToMkkvStorage,
  setNumberToMkkvStorage,
  setObjectToMkkvStorage,
  setPhoneWorkoutToMkkvStorage,
  setStringToMkkvStorage,
  type StoredPhoneWorkout,
  updateActivitySyncPreferencesInMkkvStorage,
} from '.';

const run = (id: string, name = id) => ({ id, name, summary: {} }) as StoredPhoneWorkout;
const healthRun = (id: string) => ({ id, startTimestamp: 1_700_000_000_000 });
const signIn = (user: string) => setStringToMkkvStorage('USER_ID', user);

const KEYS = ['RECORD_WORKOUTS', 'APPLE_HEALTH_WORKOUTS', 'BACKUP_OWNERS', 'RECORD_ACTIVITY', 'USER_ID'];
beforeEach(() => {
  [...KEYS, 'ACTIVITY_SYNC_PREFERENCES', 'ONELINK_PLAN_REFERRAL_CODE'].forEach((key) => MkkvStorage.delete(key));
});

describe('typed accessors', () => {
  it('refuses values of another form and absent objects, and keeps what was there', () => {
    setNumberToMkkvStorage('RECORD_CURRENT_STEP_INDEX', 3);
    setNumberToMkkvStorage('RECORD_CURRENT_STEP_INDEX', '5' as never);
    expect(getNumberFromMkkvStorage('RECORD_CURRENT_STEP_INDEX')).toBe(3);

    setObjectToMkkvStorage('RECORD_WORKOUTS', 0 as never);
    expect(getObjectFromMkkvStorage('RECORD_WORKOUTS')).toBeUndefined();
    setObjectToMkkvStorage('ACTIVITY_SYNC_PREFERENCES', {});
    expect(MkkvStorage.getString('ACTIVITY_SYNC_PREFERENCES')).toBe('{}');
  });

  it.each(['', '{"half', '{}', '"runs"', '7', 'null'])('reads the damaged list %j as no value', (text) => {
    MkkvStorage.set('RECORD_WORKOUTS', text);
    expect(getWorkoutsFromMkkvStorage()).toEqual([]);
    setPhoneWorkoutToMkkvStorage(run('new'));
    expect(getWorkoutIdsFromMmkvStorage()).toEqual(['new']);
  });

  it.each([
    ['RECORD_ACTIVITY', '{"id":7}'],
    ['RECORD_WAYPOINTS', '{"waypoints":{}}'],
    ['BACKUP_OWNERS', '[]'],
    ['ROUTE_RECORD_IDS', '{}'],
    ['ACTIVITY_SYNC_PREFERENCES', '{"RUN":true}'],
  ] as const)('reads %s of the shape %s as no value', (key, text) => {
    MkkvStorage.set(key, text);
    expect(getObjectFromMkkvStorage(key)).toBeUndefined();
  });

  it('reads a status that the recorder doesn’t know as none', () => {
    MkkvStorage.set('RECORD_ACTIVITY_STATUS', 'sprinting');
    expect(getStringFromMkkvStorage('RECORD_ACTIVITY_STATUS')).toBeUndefined();
  });
});

describe('backups of unsent workouts', () => {
  beforeEach(() => signIn('ann'));

  it('replaces an entry where it stands and lists phone recordings first', () => {
    MkkvStorage.set('RECORD_WORKOUTS', '[]');
    setAppleHealthWorkoutToMkkvStorage(healthRun('h'));
    setPhoneWorkoutToMkkvStorage(run('a'));
    setPhoneWorkoutToMkkvStorage(run('b'));
    setPhoneWorkoutToMkkvStorage(run('a', 'renamed'));

    expect(getWorkoutsFromMkkvStorage()).toEqual([run('a', 'renamed'), run('b'), healthRun('h')]);
    expect(checkPhoneWorkoutIsBackedUp('a')).toBe(true);
    expect(checkPhoneWorkoutIsBackedUp('h')).toBe(false);
  });

  it("neither shows, rewrites nor clears another runner's", () => {
    setPhoneWorkoutToMkkvStorage(run('anns'));
    clearMkkvStorageOnSignOut({ clearAll: true });
    signIn('bob');
    setPhoneWorkoutToMkkvStorage(run('bobs'));
    expect(getWorkoutIdsFromMmkvStorage()).toEqual(['bobs']);
    const found = ['ann', 'bob'].map((owner) => ({ id: owner, start: 0, end: 1, owner }));
    setObjectToMkkvStorage('APPLE_HEALTH_FOUND', found);

    overrideWorkoutsInMkkvStorage([]);
    clearWorkoutsFromMkkvStorage();
    expect(getWorkoutIdsFromMmkvStorage()).toEqual([]);
    expect(getObjectFromMkkvStorage('APPLE_HEALTH_FOUND')).toEqual([found[0]]);

    signIn('ann');
    expect(getWorkoutIdsFromMmkvStorage()).toEqual(['anns']);
  });

  it("keeps the owner when a run is backed up again after another runner's sign-in", () => {
    setPhoneWorkoutToMkkvStorage(run('anns'));
    signIn('bob');
    setPhoneWorkoutToMkkvStorage(run('anns'));
    expect(getWorkoutIdsFromMmkvStorage()).toEqual([]);
  });

  it('keeps the sound entries of a list that holds damaged ones', () => {
    MkkvStorage.set('RECORD_WORKOUTS', JSON.stringify([null, run('a'), 'b', {}]));
    setPhoneWorkoutToMkkvStorage(run('c'));
    expect(getWorkoutIdsFromMmkvStorage()).toEqual(['a', 'c']);
  });

  it('counts entries without an owner as the current runner’s', () => {
    MkkvStorage.set('RECORD_WORKOUTS', JSON.stringify([run('old')]));
    expect(getWorkoutIdsFromMmkvStorage()).toEqual(['old']);
  });

  it('deletes by id, also after the runner signed out during the upload', () => {
    setPhoneWorkoutToMkkvStorage(run('a'));
    setPhoneWorkoutToMkkvStorage(run('b'));
    clearMkkvStorageOnSignOut();
    deleteWorkoutFromMkkvStorage('a');

    expect(getObjectFromMkkvStorage('RECORD_WORKOUTS')).toEqual([run('b')]);
    expect(getObjectFromMkkvStorage('BACKUP_OWNERS')).toEqual({ b: 'ann' });
    expect(MkkvStorage.getString('APPLE_HEALTH_WORKOUTS')).toBeUndefined();
  });

  it('sorts a mixed list into the two lists, and writes both when it is empty', () => {
    overrideWorkoutsInMkkvStorage([healthRun('h'), run('a')]);
    expect(getWorkoutIdsFromMmkvStorage()).toEqual(['a', 'h']);
    overrideWorkoutsInMkkvStorage([]);
    expect([MkkvStorage.getString('RECORD_WORKOUTS'), MkkvStorage.getString('APPLE_HEALTH_WORKOUTS')]).toEqual([
      '[]',
      '[]',
    ]);
  });
});

it('sends an activity everywhere until the runner chose for its type', () => {
  const everywhere = { strava: true, appleHealth: true };
  expect(getActivitySyncPreferencesFromMkkvStorage('RUN')).toEqual(everywhere);
  updateActivitySyncPreferencesInMkkvStorage('RUN', { strava: false, appleHealth: true });
  expect(getActivitySyncPreferencesFromMkkvStorage('RUN')).toEqual({ strava: false, appleHealth: true });
  expect(getActivitySyncPreferencesFromMkkvStorage('STRENGTH')).toEqual(everywhere);
});

it('keeps an activity from where an earlier version was told not to send it', () => {
  setObjectToMkkvStorage('ACTIVITY_SYNC_PREFERENCES', { RUN: { strava: false, appleHealth: true } });
  updateActivitySyncPreferencesInMkkvStorage('PILATES', { strava: true, appleHealth: true });
  expect(getActivitySyncPreferencesFromMkkvStorage('RUN').strava).toBe(false);
});

it('goes on when a full phone refuses a choice, and tells who stores a run', () => {
  const full = jest.spyOn(MkkvStorage, 'set').mockImplementation(() => {
    throw new Error('No space left');
  });
  setStringToMkkvStorage('USER_THEME_PREFERENCE', 'dark');
  setNumberToMkkvStorage('STRENGTH_ASKED_KEY', 1);
  updateActivitySyncPreferencesInMkkvStorage('RUN', { strava: true, appleHealth: true });
  expect(() => setPhoneWorkoutToMkkvStorage(run('a'))).toThrow('No space left');
  full.mockRestore();
});

it('keeps a referral over a sign-up, and the running recording over any sign-out, which clears what is personal', () => {
  expect(getLiveActivityIdFromMkkvStorage()).toBeNull();
  setObjectToMkkvStorage('RECORD_ACTIVITY', run('live'));
  setStringToMkkvStorage('ONELINK_PLAN_REFERRAL_CODE', 'plan');
  setObjectToMkkvStorage('NAVIGATION_STATE', { routes: [] });
  const personal = ['LAST_HISTORY', 'PENDING_ACTIVITY', 'OPEN_ANSWERS', 'STRENGTH_SESSION_TIME'];
  personal.forEach((key) => MkkvStorage.set(key, '{}'));
  clearMkkvStorageOnSignOut({ clearAll: false });
  expect(getStringFromMkkvStorage('ONELINK_PLAN_REFERRAL_CODE')).toBe('plan');
  clearMkkvStorageOnSignOut({ clearAll: true });
  expect(getStringFromMkkvStorage('ONELINK_PLAN_REFERRAL_CODE')).toBeUndefined();
  expect(getObjectFromMkkvStorage('NAVIGATION_STATE')).toBeUndefined();
  expect(personal.filter((key) => MkkvStorage.getString(key))).toEqual([]);
  expect(getLiveActivityIdFromMkkvStorage()).toBe('live');
});
