import { identity } from '@/platform/identity';
import { simulatedDevice } from '@/platform/simulator';
import { AuthState } from '@/services/authRef';
import {
  deleteFromMkkvStorage,
  getActivitySyncPreferencesFromMkkvStorage,
  getObjectFromMkkvStorage,
  getStringFromMkkvStorage,
  getWorkoutIdsFromMmkvStorage,
  MkkvStorage,
  ONELINK_PLAN_REFERRAL_CODE,
  RECORD_ACTIVITY_STATUS,
  setObjectToMkkvStorage,
  setPhoneWorkoutToMkkvStorage,
  setStringToMkkvStorage,
  SIGN_OUT_PENDING,
  updateActivitySyncPreferencesInMkkvStorage,
  USER_ID,
  WHATS_NEW_KEY,
} from '@/services/store';
import { holdWork, signInAgain } from '@/services/unsavedWork';
import { toast } from '@/testing';

import { createSession, type SessionServices } from '.';

const part = (value: object) => Buffer.from(JSON.stringify(value)).toString('base64url');
const tokenOf = (id: string, claims: object = {}) =>
  `${part({})}.${part({ preferred_username: id, email: `${id}@example.com`, given_name: ` ${id}`, ...claims })}.x`;
const expired = { exp: 1 };

const never = () => new Promise<never>(() => {});
const named = (name: string, message = name) => Object.assign(new Error(message), { name });

/** The identity service as its SDK shows it: what is on the phone, and how its next calls end. */
let stored: string | null;
let arrived: string | null;

function mockIdentity() {
  jest.spyOn(identity, 'storedToken').mockImplementation(async () => stored);
  jest.spyOn(identity, 'signUp').mockResolvedValue();
  jest.spyOn(identity, 'signIn').mockImplementation(async (username) => {
    arrived = tokenOf(username.split('@')[0]!);
    return true;
  });
  jest.spyOn(identity, 'keepSignedIn').mockImplementation(async () => {
    stored = arrived ?? stored;
  });
  jest.spyOn(identity, 'signOut').mockImplementation(async () => {
    stored = null;
  });
  jest.spyOn(identity, 'freshToken').mockRejectedValue(new Error('Network error'));
}

function newSession(changes: Partial<SessionServices> = {}) {
  const services: SessionServices = {
    analytics: {
      track: jest.fn(),
      identify: jest.fn(async () => {}),
      reset: jest.fn(),
      flush() {},
      setIterableInitRef() {},
    },
    updateFeatureFlagUser: async () => {},
    getUserInfo: async () => undefined,
    getIntercomHash: async () => 'hash',
    getMinimumAppVersion: async () => null,
    clearCache: async () => {},
    ...changes,
  };
  const session = createSession(services);
  return { ...session, ...session.operations, services };
}

const ana = { username: ' Ana@Example.com ', password: 'Running1' };
const ben = { username: 'ben@example.com', password: 'Running1' };
const callsTo = (facility: string, call: string) =>
  simulatedDevice.calls.filter((each) => each.facility === facility && each.call === call).map(({ args }) => args[0]);

/** Lets everything go on that waits for nothing but itself. */
const settle = () => new Promise<void>((resolve) => setTimeout(resolve));
async function pass(ms: number) {
  await settle();
  simulatedDevice.clock.advance(ms);
  await settle();
}

beforeEach(() => {
  stored = null;
  arrived = null;
  simulatedDevice.reset();
  // Only `pass` moves the time, however busy the machine is.
  simulatedDevice.clock.stop();
  [RECORD_ACTIVITY_STATUS, SIGN_OUT_PENDING, USER_ID, 'PHONE_RUNNERS'].forEach((key) =>
    deleteFromMkkvStorage(key as never),
  );
  mockIdentity();
});
afterEach(() => jest.restoreAllMocks());

describe('at the start', () => {
  it.each([
    ['no token', null, AuthState.UNAUTHORIZED, null],
    ['a token', tokenOf('ana'), AuthState.AUTHENTICATED, tokenOf('ana')],
    ['an expired token, offline', tokenOf('ana', expired), AuthState.AUTHENTICATED, tokenOf('ana', expired)],
    ['a damaged token', 'damaged', AuthState.UNAUTHORIZED, null],
  ])('%s', async (_case, token, state, usedToken) => {
    stored = token;
    const { checkAuthState, authState, getIdToken } = newSession();
    await checkAuthState();
    expect(authState()).toBe(state);
    expect(await getIdToken()).toBe(usedToken);
  });

  it('waits 5 seconds at most for the experiments', async () => {
    stored = tokenOf('ana');
    const { checkAuthState, authState } = newSession({ updateFeatureFlagUser: never });
    void checkAuthState();
    await pass(4900);
    expect(authState()).toBeUndefined();
    await pass(200);
    expect(authState()).toBe(AuthState.AUTHENTICATED);
  });

  it('tells the outside services once who is signed in, although the app comes to the front meanwhile', async () => {
    stored = tokenOf('ana');
    const { checkAuthState, services } = newSession();
    await Promise.all([checkAuthState(), checkAuthState()]);
    expect(services.analytics.identify).toHaveBeenCalledTimes(1);
  });

  it.each([
    ['a new phone', undefined, 'plan', 0],
    ['a phone that was set up from a backup, without its vault', 'ana', undefined, 1],
  ])('%s keeps nothing of a former runner but what waits for their return', async (_, runner, referral, times) => {
    if (runner) setStringToMkkvStorage(USER_ID, runner);
    setPhoneWorkoutToMkkvStorage({ id: 'run' } as never, 'ana');
    setStringToMkkvStorage(ONELINK_PLAN_REFERRAL_CODE, 'plan');
    if (runner) setObjectToMkkvStorage('NAVIGATION_STATE', { routes: [] });
    const clearCache = jest.fn(async () => {});
    const session = newSession({ clearCache });
    await session.checkAuthState();
    await settle();
    expect([session.authState(), clearCache.mock.calls.length]).toEqual([AuthState.UNAUTHORIZED, times]);
    expect(getStringFromMkkvStorage(ONELINK_PLAN_REFERRAL_CODE)).toBe(referral);

    await session.signIn(ben);
    expect([getObjectFromMkkvStorage('NAVIGATION_STATE'), getWorkoutIdsFromMmkvStorage()]).toEqual([undefined, []]);
    await session.signOut();
    await session.signIn(ana);
    expect(getWorkoutIdsFromMmkvStorage()).toEqual(['run']);
  });

  it('keeps runs off Strava for whoever chose that, also after lending the phone, and a guest’s out of the owner’s health store', async () => {
    const session = newSession();
    await session.signIn(ana);
    updateActivitySyncPreferencesInMkkvStorage('RUN', { strava: false, appleHealth: true });
    const choices = [];
    for (const runner of [ana, ben, ana]) {
      await session.signOut();
      await session.signIn(runner);
      choices.push(getActivitySyncPreferencesFromMkkvStorage('RUN'));
    }
    expect(choices).toEqual([
      { strava: false, appleHealth: true },
      { strava: true, appleHealth: false },
      { strava: false, appleHealth: true },
    ]);
  });

  describe('while the phone keeps its vault shut', () => {
    beforeEach(() => {
      stored = tokenOf('ana');
      setStringToMkkvStorage(USER_ID, 'ana');
      setObjectToMkkvStorage('NAVIGATION_STATE', { routes: [] });
      jest.spyOn(identity, 'storedToken').mockRejectedValueOnce(new Error('User interaction is not allowed.'));
    });

    it('clears nothing, and has its runner back at their return', async () => {
      const { checkAuthState, authState } = newSession();
      await checkAuthState();
      expect(authState()).toBe(AuthState.UNAUTHORIZED);
      await checkAuthState();
      expect([authState(), stored]).toEqual([AuthState.AUTHENTICATED, tokenOf('ana')]);
      expect(getObjectFromMkkvStorage('NAVIGATION_STATE')).toEqual({ routes: [] });
    });

    it('gives nothing of theirs to whoever signs up instead, and leaves the sign-up alone', async () => {
      const { checkAuthState, signUp, authState, getIdToken } = newSession();
      await checkAuthState();
      await signUp({ ...ben, name: 'Ben' });
      await checkAuthState();
      expect([authState(), await getIdToken()]).toEqual([AuthState.UNAUTHORIZED, tokenOf('ben')]);
      expect(getObjectFromMkkvStorage('NAVIGATION_STATE')).toBeUndefined();
    });
  });

  it('finishes a sign-out that the closing of the app cut short', async () => {
    stored = tokenOf('ana');
    const first = newSession({ clearCache: never });
    await first.checkAuthState();
    jest.spyOn(identity, 'signOut').mockImplementationOnce(never);
    void first.signOut();

    const { checkAuthState, authState } = newSession();
    await checkAuthState();
    expect(authState()).toBe(AuthState.UNAUTHORIZED);
    await settle();
    expect(stored).toBeNull();
  });
});

it('goes on to the introduction and signs out on a phone without any space left', async () => {
  stored = tokenOf('ana');
  const { checkAuthState, authState, setAuthState, signOut } = newSession();
  await checkAuthState();
  jest.spyOn(MkkvStorage, 'set').mockImplementation(() => {
    throw new Error('No space left');
  });
  setAuthState(AuthState.INTRODUCTION);
  expect(authState()).toBe(AuthState.INTRODUCTION);
  await signOut();
  expect(stored).toBeNull();
});

describe('an expired token', () => {
  beforeEach(() => {
    stored = tokenOf('ana', expired);
  });

  it('is refreshed once for all who ask', async () => {
    const fresh = tokenOf('ana', { issue: 2 });
    const freshToken = jest.spyOn(identity, 'freshToken').mockResolvedValue(fresh);
    const { getIdToken } = newSession();
    expect(await Promise.all([getIdToken(), getIdToken(), getIdToken()])).toEqual([fresh, fresh, fresh]);
    expect(freshToken).toHaveBeenCalledTimes(1);
  });

  it.each([
    ['inactive', AuthState.UNAUTHORIZED, null],
    ['active', AuthState.AUTHENTICATED, tokenOf('ana', expired)],
    ['countdown', AuthState.AUTHENTICATED, tokenOf('ana', expired)],
  ])('refused for good while the recorder is %s: %s', async (recorder, state, token) => {
    MkkvStorage.set(RECORD_ACTIVITY_STATUS, recorder);
    jest.spyOn(identity, 'freshToken').mockResolvedValue(null);
    const { checkAuthState, authState, getIdToken } = newSession();
    await checkAuthState();
    expect(authState()).toBe(state);
    expect(await getIdToken()).toBe(token);
  });
});

it('refused while the runner writes ends the session once that is kept, or done', async () => {
  stored = tokenOf('ana', expired);
  jest.spyOn(identity, 'freshToken').mockResolvedValue(null);
  const { checkAuthState, authState, getIdToken } = newSession();
  const letGo = holdWork();
  await checkAuthState();
  expect(signInAgain(() => expect(authState()).toBe(AuthState.AUTHENTICATED))).toBe(true);
  expect(authState()).toBe(AuthState.UNAUTHORIZED);
  letGo();
  expect([signInAgain(), await getIdToken()]).toEqual([false, null]);
  // They are told why.
  expect(toast()).toMatch(/safe on this phone/);
});

describe('a sign-in', () => {
  it('lets nothing of the last runner through, however late it comes', async () => {
    stored = tokenOf('ana', expired);
    let answerRefresh = (_token: string) => {};
    jest.spyOn(identity, 'freshToken').mockImplementation(
      () =>
        new Promise((resolve) => {
          answerRefresh = resolve;
        }),
    );
    let endCleanUp = () => {};
    const { signOut, signIn, getIdToken, authState } = newSession({
      clearCache: () =>
        new Promise((resolve) => {
          endCleanUp = resolve;
        }),
    });
    const asked = getIdToken();
    await settle();

    void signOut();
    expect(authState()).toBe(AuthState.UNAUTHORIZED);
    expect(await getIdToken()).toBeNull();
    const signingIn = signIn(ben);
    await settle();
    expect(identity.signIn).not.toHaveBeenCalled();

    endCleanUp();
    await signingIn;
    answerRefresh(tokenOf('ana'));
    expect(await asked).toBeNull();
    expect(await getIdToken()).toBe(tokenOf('ben'));
    expect(getStringFromMkkvStorage('USER_ID')).toBe('ben');
  });

  it('takes 5 seconds when no outside service answers, and so does the sign-out before it', async () => {
    ['crashReports.setUser', 'advertising.setUser'].forEach((name) => simulatedDevice.fail(name, 'Down'));
    const { signIn, signOut, authState, services } = newSession({
      getUserInfo: never,
      getIntercomHash: never,
      updateFeatureFlagUser: never,
    });
    jest.spyOn(services.analytics, 'identify').mockImplementation(never);
    jest.spyOn(identity, 'signOut').mockImplementationOnce(never);

    const signedOut = signOut();
    await pass(5000);
    expect(await signedOut).toBe(true);

    void signIn(ana);
    await pass(2000);
    await pass(2900);
    expect(authState()).toBe(AuthState.UNAUTHORIZED);
    await pass(100);
    expect(authState()).toBe(AuthState.AUTHENTICATED);
    expect(getStringFromMkkvStorage('USER_ID')).toBe('ana');
  });

  it.each([
    ['still signed in', true],
    ['signed out', false],
  ])('gives a runner the Labs features when the profile comes late and they are %s', async (_, isIn) => {
    let arrive!: (profile: never) => void;
    const updateFeatureFlagUser = jest.fn(async () => {});
    const { signIn, signOut } = newSession({
      getUserInfo: () => new Promise((resolve) => (arrive = resolve)),
      updateFeatureFlagUser,
    });
    void signIn(ana);
    await pass(2000);
    if (!isIn) await signOut();
    arrive({ userProfile: { isKelvoLabsUser: true } } as never);
    await settle();
    const told = [{ userID: 'ana', email: 'ana@example.com', custom: { kelvoLabsUser: false } }];
    const late = { userID: 'ana', custom: { kelvoLabsUser: true } };
    expect(updateFeatureFlagUser.mock.calls.flat()).toEqual(isIn ? [...told, late] : told);
  });

  it('fails when the service asks for a further step', async () => {
    jest.spyOn(identity, 'signIn').mockResolvedValue(false);
    const { signIn, authState } = newSession();
    await expect(signIn(ana)).rejects.toThrow('User is not signed in');
    expect(authState()).toBeUndefined();
  });

  it('with a social account takes address and name from the token', async () => {
    const { finishSocialSignIn } = newSession({ getUserInfo: () => Promise.reject(new Error('500')) });
    stored = tokenOf('ana');
    expect(await finishSocialSignIn('Google')).toEqual({ email: 'ana@example.com', name: 'Ana' });
  });

  it('opens no provider’s page for somebody who went back while the last sign-out was ending', async () => {
    const openPage = jest.spyOn(identity, 'signInSocial').mockResolvedValue();
    const { signOut, signInSocial, giveUpSignIn } = newSession();
    void signOut();
    const isOver = signInSocial({ type: 'Google' });
    giveUpSignIn();
    await isOver;
    expect(openPage).not.toHaveBeenCalled();
  });
});

describe('a sign-in that was given up', () => {
  const account = { ...ana, name: 'Ana' };

  it.each([
    ['by password', 'signIn'],
    ['to a new account', 'signUp'],
  ] as const)('%s lets nobody in when its answer comes, whoever is there by then', async (_, way) => {
    let answer!: () => void;
    jest.spyOn(identity, 'signIn').mockImplementationOnce(async () => {
      await new Promise<void>((resolve) => (answer = resolve));
      arrived = tokenOf('ana');
      return true;
    });
    const session = newSession();
    session.setAuthState(AuthState.UNAUTHORIZED);
    const isIn = session[way](account);
    await settle();
    session.giveUpSignIn();
    await session.signUp({ ...ben, name: 'Ben' });
    session.setAuthState(AuthState.ONBOARDING);
    answer();
    expect(await isIn).toBe(false);
    expect([session.authState(), await session.getIdToken()]).toEqual([AuthState.ONBOARDING, tokenOf('ben')]);
    expect(session.services.analytics.identify).toHaveBeenCalledTimes(1);
  });

  it.each([
    ['by password', (session: ReturnType<typeof newSession>) => session.signIn(ana), false],
    ['at a provider', (session: ReturnType<typeof newSession>) => session.finishSocialSignIn('Google'), {}],
  ])('%s while the account was opening is followed by a whole sign-out', async (_, enter, answer) => {
    const session = newSession({ getUserInfo: never });
    session.setAuthState(AuthState.UNAUTHORIZED);
    arrived = tokenOf('ana');
    const isIn = enter(session);
    await settle();
    expect(stored).toBe(tokenOf('ana'));
    session.giveUpSignIn();
    await pass(5000);
    expect([await isIn, session.authState(), stored]).toEqual([answer, AuthState.UNAUTHORIZED, null]);
    expect(session.services.analytics.reset).toHaveBeenCalledTimes(1);
    expect(session.services.analytics.track).not.toHaveBeenCalledWith('User Logged In', expect.anything());
  });
});

it('tells every outside service who signs in, and that they left', async () => {
  const { signIn, signOut, services } = newSession();
  await signIn(ana);
  await signOut();
  const left = [
    ['crashReports', 'setUser', { email: 'ana@example.com', id: 'ana' }],
    ['advertising', 'setUser', 'ana'],
    ['appAnalytics', 'setUserId', 'ana'],
  ] as const;
  for (const [facility, call, user] of left) expect(callsTo(facility, call)).toEqual([user, null]);
  expect(callsTo('supportChat', 'logIn')).toEqual([{ email: 'ana@example.com', userId: 'ana' }]);
  expect(callsTo('supportChat', 'logOut')).toHaveLength(1);
  expect(services.analytics.identify).toHaveBeenCalledWith('ana', { email: 'ana@example.com', name: 'Ana' });
  expect(services.analytics.reset).toHaveBeenCalledTimes(1);
});

it.each([
  ['We already have a registered user', 1, 0],
  ['Anything else', 2, 1],
])('after the failure "%s" the chat is tried %i time(s)', async (message, logins, logouts) => {
  simulatedDevice.fail('supportChat.logIn', message);
  await newSession().signIn(ana);
  expect(callsTo('supportChat', 'logIn')).toHaveLength(logins);
  expect(callsTo('supportChat', 'logOut')).toHaveLength(logouts);
});

it('keeps the chat’s user when the app starts offline', async () => {
  stored = tokenOf('ana');
  simulatedDevice.fail('supportChat.logInUnidentified', 'We already have a registered user');
  await newSession({ getIntercomHash: () => Promise.reject(new Error('Network request failed')) }).checkAuthState();
  expect(callsTo('supportChat', 'logInUnidentified')).toHaveLength(1);
  expect(callsTo('supportChat', 'logOut')).toHaveLength(0);
});

it('leads nobody to the introduction of a plan that was ordered before the sign-out', async () => {
  stored = tokenOf('ana');
  const { checkAuthState, authState, setAuthState, signOut } = newSession();
  await checkAuthState();
  await signOut();
  setAuthState(AuthState.INTRODUCTION);
  expect(authState()).toBe(AuthState.UNAUTHORIZED);
});

it('has no news of this version for a runner who comes from the introduction', () => {
  newSession().setAuthState(AuthState.INTRODUCTION);
  expect(getStringFromMkkvStorage(WHATS_NEW_KEY)).toBe('1.0.0');
});

describe('a sign-up', () => {
  const account = { ...ana, name: 'Ana' };
  const taken = named('UsernameExistsException');
  const offline = new Error('Network error');

  it('goes on with an account whose making it never heard of, also after a bad line', async () => {
    jest.spyOn(identity, 'signUp').mockRejectedValue(taken);
    jest.spyOn(identity, 'signIn').mockRejectedValueOnce(offline);
    const { signUp, authState, getIdToken } = newSession();
    await expect(signUp(account)).rejects.toThrow('Network error');
    await signUp(account);
    expect(identity.signUp).toHaveBeenCalledWith({
      username: 'ana@example.com',
      password: 'Running1',
      attributes: { email: 'ana@example.com', name: 'Ana', given_name: 'Ana' },
    });
    expect(await getIdToken()).toBe(tokenOf('ana'));
    expect(authState()).toBeUndefined();
  });

  it('is refused for the address of somebody else', async () => {
    jest.spyOn(identity, 'signUp').mockRejectedValue(taken);
    jest
      .spyOn(identity, 'signIn')
      .mockRejectedValue(named('NotAuthorizedException', 'Incorrect username or password.'));
    await expect(newSession().signUp(account)).rejects.toBe(taken);
  });
});

describe('the minimum version', () => {
  it.each([
    ['0.9.9', 'active', false],
    ['1.0.0', 'inactive', false],
    [null, 'inactive', false],
    ['1.0.10', 'inactive', true],
    ['10.0.0', 'inactive', true],
    ['10.0.0', 'active', false],
  ])('%s with a recorder that is %s blocks version 1.0.0: %s', async (minimum, recorder, isBlocked) => {
    MkkvStorage.set(RECORD_ACTIVITY_STATUS, recorder);
    const { checkForceAppUpdate, setAuthState, authState } = newSession({ getMinimumAppVersion: async () => minimum });
    expect(await checkForceAppUpdate()).toBe(isBlocked);
    setAuthState(AuthState.AUTHENTICATED);
    expect(authState()).toBe(isBlocked ? AuthState.FORCE_UPDATE : AuthState.AUTHENTICATED);
  });
});
