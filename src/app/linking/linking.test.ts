import { findFocusedRoute } from '@react-navigation/native';

import { beginGarminAuthorisation, takeGarminAuthorisation } from '@/services/garminAuthorisation';

import { linking } from '.';
import { parseDeeplinkPath } from './rewrite';

beforeEach(takeGarminAuthorisation);

const target = (path: string) => {
  const state = linking.getStateFromPath(path);
  const focused = state && findFocusedRoute(state);
  return focused && { name: focused.name, params: focused.params, path: focused.path };
};

it.each([
  // Shared links, behind their route word
  ['join/shareplan?deep_link_sub1=ABC', 'sharePlan/share?deep_link_sub1=ABC'],
  ['join/referplan?deep_link_sub1=ABC', 'sharePlan/refer?deep_link_sub1=ABC'],
  ['club/community?post=123', 'community/post/123'],
  ['/club/community?post=123', 'community/post/123'],
  ['join/performance', 'activitiesHome/performance'],
  ['join/article?id=77', 'support?id=77'],
  ['join/racerefer?deep_link_sub1=R1', 'racerefer?raceIds=R1'],
  ['join/rearrangeWeek', 'rearrangeWeek'],
  ['join/', ''],
  // From the app's own scheme
  ['app/workout', 'workout'],
  ['join/app/workout', 'workout'],
  ['workout', 'workout'],
  ['performance', 'activitiesHome/performance'],
  ['shareplan?deep_link_sub1=ABC', 'sharePlan/share?deep_link_sub1=ABC'],
  ['garmin-success?access_token=a/b%2Fc&access_secret=s=1', 'garmin-success?access_token=a/b%2Fc&access_secret=s=1'],
  // Whole addresses
  ['https://join.kelvo.example/join/performance', 'activitiesHome/performance'],
  ['com.mosswing.dev://app/workout?dayId=1', 'workout?dayId=1'],
  // Words in the query or behind a path are no words
  ['join/shareplan?deep_link_sub1=strength', 'sharePlan/share?deep_link_sub1=strength'],
  ['activitiesHome/performance', 'activitiesHome/performance'],
  ['community?post=123&x=1', 'community/post/123?x=1'],
  ['workout?dayId=app/1', 'workout?dayId=app/1'],
])('reads the link %s as %s', (link, path) => {
  expect(parseDeeplinkPath(link)).toBe(path);
});

it.each([
  ['join/shareplan?deep_link_sub1=ABC', 'OnboardingSharePlan', { action: 'share', deep_link_sub1: 'ABC' }],
  ['garmin-success?access_token=a/b&access_secret=c', 'GarminAuthSuccess', { access_token: 'a/b', access_secret: 'c' }],
  ['resetPassword?code=1&email=a%2Bb@example.com', 'ResetPassword', { code: '1', email: 'a+b@example.com' }],
  ['join/intercomSupport', 'SupportHome', { action: 'intercomSupport' }],
  ['join/enableNotifications', 'NotificationSettings', { action: 'enableNotifications' }],
  ['join/strength', 'PlanEditOverview', { action: 'strength' }],
  ['planReferral?plan=P1', 'ReferralPlanCreateOnboarding', { plan: 'P1' }],
  ['profile', 'AccountOverview', undefined],
])('%s opens %s', (path, name, params) => {
  beginGarminAuthorisation();
  expect(target(path)).toMatchObject({ name, params });
});

it('takes no screen inside the linked one from the query', () => {
  expect(target('createPlan?screen=Shoes&params=x')?.params).toEqual({ params: 'x' });
});

it.each(['join/rearrangeWeek', 'join/rearrangeWeek?x=1'])(
  '%s tells the week by its path to open the editor',
  (link) => {
    expect(target(link)?.path).toMatch(/^rearrangeWeek\b/);
  },
);

it.each([
  ['club/community?post=123', ['CommunityFeed', 'CommunityPost']],
  ['community', ['CommunityFeed']],
])('%s opens %j in the Community tab', (path, screens) => {
  const state = JSON.stringify(linking.getStateFromPath(path));
  expect(state.match(/Community[A-Z]\w+/g)).toEqual(screens);
});

it.each(['workout?dayId=1', 'profile', 'managePlan'])('%s has the tabs beneath its screen', (path) => {
  expect(linking.getStateFromPath(path)?.routes[0]?.state?.routes[0]).toEqual({ name: 'SecureRoot' });
});

it.each(['', 'join/', 'join/nowhere', 'nowhere'])('opens nothing for %j', (path) => {
  expect(linking.getStateFromPath(path)).toBeUndefined();
});

it.each(['garmin-success?access_token=x', 'club/garmin%2Dsuccess?access_token=x'])(
  'follows the Garmin return %s only once, and only after the runner set out for it',
  (link) => {
    expect(linking.getStateFromPath(link)).toBeUndefined();
    beginGarminAuthorisation();
    expect(target(link)?.name).toBe('GarminAuthSuccess');
    expect(linking.getStateFromPath(link)).toBeUndefined();
  },
);
