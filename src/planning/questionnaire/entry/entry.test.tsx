/*
 * Runs the entry screens against a simulated server, device and clock, and checks where each way
 * in leads, what is sent and which stored links are used up. Most tests put a link in storage or
 * override a server answer, render one screen, press its buttons and read the last open route. The
 * rules for joining a friend's plan are tested directly on the function instead, with the date
 * held still. Links have to be stored before rendering, since screens may read them as they mount.
 */
import { act, fireEvent, screen } from '@testing-library/react';

import { GetSharePlanDetailsV3Document } from '@/api';
import { answerTo } from '@/api/testing/answers';
import { clock } from '@/platform/clock';
import { simulatedDevice } from '@/platform/simulator';
import type { OnboardingParams } from '@/running/questions/answers';
import {
  ROUTE_COACH_INTRODUCTION_ONBOARDING,
  ROUTE_ONBOARDING_SHARE_PLAN,
  ROUTE_REFERRAL_PLAN_CREATE_ONBOARDING,
  ROUTE_WELCOME_TO_CLUB,
  type RouteParams,
} from '@/services/routes';
import {
  AF_RACE_REFER_PLAN_ID,
  getSharePlanDeepLinkParamsFromMkkvStorage,
  getStringFromMkkvStorage,
  ONELINK_PLAN_REFERRAL_CODE,
  setSharePlanDeepLinkParamsToMkkvStorage,
  setStringToMkkvStorage,
} from '@/services/store';
import { calls, openRoutes, pass, press, renderScreen, server, settle, toast } from '@/testing';

import { CoachIntroductionScreen } from './CoachIntroductionScreen';
import { joinSharedPlan, type SharedPlan } from './joinSharedPlan';
import { ReferralPlanScreen } from './ReferralPlanScreen';
import { reportSignUp } from './reportSignUp';
import { SharePlanOnboardingModal } from './SharePlanOnboardingModal';
import { WelcomeToClubScreen } from './WelcomeToClubScreen';

/**
 * The route on top of the stack, which is the starting screen itself as long as nothing has
 * navigated.
 */
const next = () => openRoutes().at(-1);
/**
 * Stands in for a server that doesn't answer: the promise neither resolves nor rejects.
 */
const never = () => new Promise<undefined>(() => {});

describe('the welcome', () => {
  const show = (as = 'new', more = {}) => renderScreen(ROUTE_WELCOME_TO_CLUB, WelcomeToClubScreen, { as, ...more });
  // The hidden option also finds a checkbox that is outside the accessibility tree.
  const tick = () => press(screen.getByRole('checkbox', { hidden: true }));
  const race = () => setStringToMkkvStorage(AF_RACE_REFER_PLAN_ID, 'race');
  // Returns a function, so that the table below can list links without storing them before their
  // test runs.
  const referral = (code: string) => () => setStringToMkkvStorage(ONELINK_PLAN_REFERRAL_CODE, code);
  const share = () => setSharePlanDeepLinkParamsToMkkvStorage({ param: 'code', action: 'refer' });

  // The rows fix the order of precedence: a shared plan beats a race, and a race beats a referral.
  // With no link, the partner's own race counts, and a code that the catalogue lacks leads to the
  // ordinary first question.
  test.each([
    ['partner', [share, race], 'OnboardingSharePlan', { deep_link_sub1: 'code', action: 'refer' }],
    ['partner', [race, referral('TWELVE_WEEK_HALF')], 'RaceOverview', { raceIds: ['race'] }],
    ['partner', [], 'RaceOverview', { raceIds: [expect.stringContaining('harbour-run')] }],
    ['new', [referral('TWELVE_WEEK_HALF')], 'ReferralPlanCreateOnboarding', { planId: 'TWELVE_WEEK_HALF' }],
    ['new', [referral('UNKNOWN')], 'WhatsYourGoal', undefined],
  ])('leads %s to what has brought them (%#)', async (as, links, name, params) => {
    // Must come before rendering, because the screen reads the referral code only once, at mount.
    links.forEach((store) => store());
    await show(as);
    expect(server.sent('UpdateAcceptedTerms')).toHaveLength(1);
    await press('Get started');
    expect(next()).toEqual({ name, params });
    // The box was left unticked, so nothing may be sent about e-mail.
    expect(server.sent('UpdateNotificationSettings')).toEqual([]);
  });

  // The flag is on in both rows, yet only iOS shows the coach. There the real destination travels
  // along as nextScreen, with its own params beside it.
  test.each([
    ['ios', { name: 'CoachIntroductionOnboarding', params: { nextScreen: 'RaceOverview', raceIds: ['race'] } }],
    ['android', { name: 'RaceOverview', params: { raceIds: ['race'] } }],
  ] as const)('the coach’s video on %s', async (platform, step) => {
    simulatedDevice.phone.set({ platform });
    simulatedDevice.flags.set({ layers: { onboarding: { showCoachIntroduction: true } } });
    race();
    await show();
    await press('Get started');
    expect(next()).toEqual(step);
  });

  // The box is ticked on purpose: the active order must win over the opt-in. The one open route is
  // the welcome itself, so nothing was navigated to.
  test('lets a runner who has a plan straight in', async () => {
    const authenticateUser = jest.fn();
    await show('ana', { auth: { authenticateUser } });
    await tick();
    await press('Get started');
    expect(authenticateUser).toHaveBeenCalledWith({ state: 'AUTHENTICATED' });
    expect(server.sent('UpdateNotificationSettings')).toEqual([]);
    expect(openRoutes()).toHaveLength(1);
  });

  test('waits five seconds for the profile, and goes on after a failed opt-in', async () => {
    server.on('GetWelcomeToClub', never);
    server.on('UpdateNotificationSettings', { status: 500 });
    await show();
    // The button is still loading, so this press does nothing.
    await press('Get started');
    expect(openRoutes()).toHaveLength(1);
    // Reaches the longest wait exactly. The profile still hasn't come, but the button works from
    // here on.
    await pass(5000);
    await tick();
    await press('Get started');
    expect(toast()).toBe('Something went wrong, please try again');
    // The mailing list comes after the notification settings, so a failure there stops it, while
    // the runner still moves on.
    expect(server.sent('AddUserToMailingList')).toEqual([]);
    expect(next()?.name).toBe('WhatsYourGoal');
  });

  test('doesn’t wait for a slow opt-in', async () => {
    server.on('UpdateNotificationSettings', never);
    await show();
    await tick();
    await press('Get started');
    // The second press falls while the first opt-in is pending and must be ignored, hence the
    // single request below.
    await press('Get started');
    // The longest time the opt-in may hold the runner. The request is still unanswered when the
    // next screen opens.
    await pass(1500);
    expect(next()?.name).toBe('WhatsYourGoal');
    expect(server.sent('UpdateNotificationSettings')).toHaveLength(1);
  });

  // The account has a relay address, so ticking the box opens the form first. Closing it leaves
  // the box unticked, an invalid or already registered address keeps it open, and only an accepted
  // one counts as opting in.
  test('asks for another address in place of a hidden one', async () => {
    await show('new', { world: { accounts: { new: { profile: { email: 'x@privaterelay.appleid.com' } } } } });
    const submit = async (value: string) => {
      fireEvent.change(screen.getByPlaceholderText('Enter your email'), { target: { value } });
      await press('Submit');
    };
    await tick();
    await press('Close');
    screen.getByRole('checkbox', { checked: false, hidden: true });

    await tick();
    await submit('nonsense');
    screen.getByText('Invalid email');
    server.on('GetMailingListStatus', { data: { getMailingListStatus: 'REGISTERED' } });
    await submit('taken@example.com');
    screen.getByText('This email is already signed up to the mailing list.');
    // Drops the override above, so the server gives its usual answers again.
    server.answer = undefined;
    // The spaces around the address must be gone from what is sent below.
    await submit(' own@example.com ');
    await press(screen.getByTestId('get-started-button'));
    expect(server.sent('UpdateNotificationSettings')).toEqual([
      { input: { emailMarketing: true, source: 'Welcome Screen' } },
    ]);
    expect(server.sent('AddUserToMailingList')).toEqual([{ input: { email: 'own@example.com' } }]);
  });

  test('reports the sign-up after the confetti, once for the account', async () => {
    await show();
    // The confetti starts after 50 ms and has finished 3000 ms later, which sets off the report.
    await pass(50);
    await pass(3000);
    expect(calls('appAnalytics', 'logEvent')).toEqual([['sign_up', { method: 'email' }]]);
    // A second call for the same account. The expectations below still find one registration and
    // one event.
    await reportSignUp();
    expect(calls('advertising', 'logRegistration')).toEqual([['email']]);
    expect(calls('attribution', 'logEvent')).toEqual([
      ['af_complete_registration', { af_registration_method: 'email' }],
    ]);
  });
});

test('the coach’s video shows a moment after it has loaded, and rests beneath the next screen', async () => {
  simulatedDevice.system.set({ reducedMotion: false });
  // The test DOM doesn't implement media playback, so both methods are replaced, which also lets
  // their calls be counted.
  const play = jest.spyOn(HTMLMediaElement.prototype, 'play').mockResolvedValue();
  const pause = jest.spyOn(HTMLMediaElement.prototype, 'pause').mockReturnValue();
  await renderScreen(ROUTE_COACH_INTRODUCTION_ONBOARDING, CoachIntroductionScreen, {
    params: { nextScreen: 'RaceOverview', raceIds: ['race'] },
  });
  const video = document.querySelector('video')!;
  // A second passes before the video loads, which proves that the delay counts from loading and
  // not from mounting.
  await pass(1000);
  fireEvent.loadedData(video);
  // One millisecond short of the 900 for which the skeleton stays after loading.
  await pass(899);
  screen.getByTestId('coach-video-skeleton');
  await pass(1);
  expect(screen.queryByTestId('coach-video-skeleton')).toBeNull();

  expect(video.muted).toBe(true);
  await press('Unmute');
  expect(video.muted).toBe(false);
  await press('Continue');
  expect(next()).toEqual({ name: 'RaceOverview', params: { raceIds: ['race'] } });
  // Played once, and paused once when the next screen covered it.
  expect([play.mock.calls.length, pause.mock.calls.length]).toEqual([1, 1]);
});

describe('a friend’s plan', () => {
  // A complete order of the V2 kind, which each test then spoils or changes in one respect.
  const details = {
    orderId: 'order',
    runningModelVersion: 'V2',
    runningAbility: 'BEGINNER',
    runsPerWeek: '2',
    daysOfWeekRun: ['MONDAY', 'FRIDAY'],
    longRun: 'FRIDAY',
    terrain: 'Flat',
    planStartDate: '2027-03-15',
    raceDate: '2027-05-30',
    goalRaceDistance: 10,
    currentWeeklyMileage: '0.00',
    currentLongestRun: '16.00',
  };
  // The cast allows a partial plan: fields such as the owner's name and the race are left out.
  const shared = (order = {}, id = 'PLAN') => ({ plan: { id }, orderDetails: { ...details, ...order } }) as SharedPlan;

  // A Wednesday, whose week began on Monday 8 March. Noon UTC keeps the calendar day the same in
  // nearly all time zones.
  beforeEach(() => void jest.spyOn(clock, 'now').mockReturnValue(Date.parse('2027-03-10T12:00:00Z')));
  afterEach(() => jest.restoreAllMocks());

  // A plan counts as over once the Monday of its last week has come. For Sunday 14 March that is
  // the 8th, already past on the 10th; for Monday the 15th it is the 15th itself, still ahead.
  test.each([
    ['2027-03-07', false],
    ['2027-03-14', false],
    ['2027-03-15', true],
  ])('that ends on %s brings its race and dates: %s', (raceDate, isJoined) => {
    const plan = { ...shared({ planStartDate: '2027-01-04', raceDate }), race: { id: 'race' } } as SharedPlan;
    const { sharePlan } = joinSharedPlan(plan, undefined)!.params as OnboardingParams;
    const { raceId, startDate, endDate } = sharePlan!;
    // Filtering drops what is undefined, so a plan that is over must yield an empty list: no race
    // and no dates.
    expect([raceId, startDate, endDate].filter(Boolean)).toEqual(isJoined ? ['race', '2027-01-04', raceDate] : []);

    // The same rule for a V1 plan, which carries the race at the top level of the params and not
    // only inside sharePlan.
    const fromCatalogue = { ...plan, orderDetails: shared({ runningModelVersion: 'V1', raceDate }).orderDetails };
    const answers = joinSharedPlan(fromCatalogue, undefined)!.params as OnboardingParams;
    expect([answers.raceId, answers.raceDate].filter(Boolean)).toEqual(isJoined ? ['race', raceDate] : []);
  });

  // The friend's ability stays at the top level, while the runner's own goes into sharePlan. A
  // missing owner becomes an empty name, and the runs per week turn from text into a number.
  test('is copied with the runner’s own ability', () => {
    expect(joinSharedPlan(shared(), 'ADVANCED')).toMatchObject({
      route: 'CurrentRaceTimeOnboarding',
      params: {
        ability: 'BEGINNER',
        distanceGoal: 10,
        sharePlan: {
          ability: 'ADVANCED',
          orderOwnerName: '',
          runsPerWeek: 2,
          endDate: '2027-05-30',
        },
      },
    });
  });

  // A V1 plan needs no start date, but a V2 plan does. Without any running days there is nothing
  // to copy, so no route comes back.
  test.each([
    [{ runningModelVersion: 'V1', planStartDate: null }, 'PLAN', 'WhatsYourRaceTime'],
    [{ runningModelVersion: 'V1' }, 'RETURNING_TO_RUNNING', 'WhatsYourC25kLevel'],
    [{ runningModelVersion: 'V1', daysOfWeekRun: [] }, 'PLAN', undefined],
    [{ planStartDate: null }, 'PLAN', undefined],
  ])('with %j of %s leads to %s', (order, id, route) =>
    expect(joinSharedPlan(shared(order, id), undefined)?.route).toBe(route),
  );

  test('that is gone says so, and its link is used up', async () => {
    setSharePlanDeepLinkParamsToMkkvStorage({ param: 'gone', action: 'refer' });
    await renderScreen(ROUTE_ONBOARDING_SHARE_PLAN, SharePlanOnboardingModal, {
      as: 'new',
      params: { deep_link_sub1: 'gone', action: 'refer' },
    });
    expect(server.sent('GetSharePlanDetailsV3')).toEqual([{ input: { affiliateCode: 'gone' } }]);
    screen.getByText(/^Whoops/);
    await press('Close');
    // Closing clears the link, or it would lead back to a plan that no longer exists.
    expect(getSharePlanDeepLinkParamsFromMkkvStorage()).toBeUndefined();
  });

  test('that couldn’t be shown for want of a signal isn’t lost', async () => {
    const link = { param: 'code', action: 'refer' } as const;
    setSharePlanDeepLinkParamsToMkkvStorage(link);
    simulatedDevice.network.set({ state: 'offline' });
    // Opened twice with the same link: once to close it while offline, once to see it recover.
    const open = () =>
      renderScreen(ROUTE_ONBOARDING_SHARE_PLAN, SharePlanOnboardingModal, {
        as: 'new',
        params: { deep_link_sub1: link.param, action: link.action },
      });
    await open();
    screen.getByText(/^We lost you for a second/);
    await press('Close');
    // Nothing could be loaded, so the link must survive for another try.
    expect(getSharePlanDeepLinkParamsFromMkkvStorage()).toEqual(link);

    await open();
    server.on('GetSharePlanDetailsV3', { data: answerTo(GetSharePlanDetailsV3Document) });
    // Coming back online is enough to load the plan, with no press needed.
    await act(async () => simulatedDevice.network.set({ state: 'online' }));
    await settle();
    screen.getByText(/^Ready to join/);
    await press('Close');
    // This time the plan was shown, so closing uses the link up.
    expect(getSharePlanDeepLinkParamsFromMkkvStorage()).toBeUndefined();
  });
});

describe('a referred plan', () => {
  const show = (params?: RouteParams[typeof ROUTE_REFERRAL_PLAN_CREATE_ONBOARDING]) =>
    renderScreen(ROUTE_REFERRAL_PLAN_CREATE_ONBOARDING, ReferralPlanScreen, { as: 'new', params });

  // The plan may be named by either param, and both come out as planId. Without params the stored
  // code decides, here a plan for beginners with a different first question.
  test.each([
    [{ planId: 'TWELVE_WEEK_HALF' }, 'WhatsYourRunningAbility', { fromDeepLink: true, planId: 'TWELVE_WEEK_HALF' }],
    [{ plan: 'TWELVE_WEEK_HALF' }, 'WhatsYourRunningAbility', { fromDeepLink: true, planId: 'TWELVE_WEEK_HALF' }],
    [undefined, 'WhatsYourC25kLevel', { isReturningToRunning: false, planId: 'NEW_TO_RUNNING' }],
  ])('opened with %j leads to %s, and not back from there', async (opened, name, params) => {
    // Stored in every row, so the first two also prove that the params win over it.
    setStringToMkkvStorage(ONELINK_PLAN_REFERRAL_CODE, 'NEW_TO_RUNNING');
    await show(opened);
    await press(/^Create/);
    expect(next()).toEqual({ name, params });
    expect(getStringFromMkkvStorage(ONELINK_PLAN_REFERRAL_CODE)).toBeUndefined();
  });

  test('is called invalid only once the catalogue is there', async () => {
    server.on('GetPlans', { status: 500 });
    await show({ planId: 'UNKNOWN' });
    // An unloaded catalogue can't tell whether the id exists, so the link mustn't be blamed yet.
    expect(screen.queryByText(/link invalid/)).toBeNull();
    server.answer = undefined;
    await press('Refresh');
    screen.getByText(/link invalid/);
  });
});
