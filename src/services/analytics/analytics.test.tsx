import { renderHook } from '@testing-library/react';

import { simulatedDevice } from '@/platform/simulator';

import { useAnalytics } from '.';
import { createAnalytics } from './createAnalytics';

const SERVICES = ['analytics', 'supportChat', 'flags', 'marketing'];
const calls = () =>
  simulatedDevice.calls
    .filter(({ facility }) => SERVICES.includes(facility))
    .map(({ facility, call, args }) => [`${facility}.${call}`, ...args.filter((arg) => arg !== undefined)]);

const logExperimentEvent = jest.fn();
const create = (isMarketingReady: boolean) => {
  const analytics = createAnalytics(logExperimentEvent);
  if (isMarketingReady) analytics.setIterableInitRef(true);
  return analytics;
};

beforeEach(() => {
  simulatedDevice.reset();
  logExperimentEvent.mockClear();
});

it('hands an event to each service that should know, in order, even when the chat refuses it', async () => {
  simulatedDevice.fail('supportChat.logEvent', 'Refused');
  create(true).track('ROD: Saved', { id: 1 }, true, true);
  await Promise.resolve();
  expect(calls()).toEqual([
    ['analytics.track', 'ROD: Saved', { id: 1 }],
    ['supportChat.logEvent', 'ROD: Saved', { id: 1 }],
    ['marketing.track', 'ROD Saved', { id: 1 }],
  ]);
  expect(logExperimentEvent).toHaveBeenCalledWith('ROD: Saved', undefined, { id: 1 });
});

it('tells the marketing service nothing before it is ready, and nothing of it later', () => {
  const analytics = create(false);
  analytics.track('Opened', undefined, false, true);
  analytics.setIterableInitRef(true);
  expect(calls()).toEqual([['analytics.track', 'Opened']]);
  expect(logExperimentEvent).toHaveBeenCalledWith('Opened', undefined, {});
});

it('tells the marketing service who has signed in, or out, before it was ready', async () => {
  const analytics = create(false);
  await analytics.identify('ann');
  analytics.setIterableInitRef(true);
  const another = create(false);
  another.reset();
  another.setIterableInitRef(true);
  expect(calls().filter(([call]) => call === 'marketing.setUserId')).toEqual([
    ['marketing.setUserId', 'ann'],
    ['marketing.setUserId', null],
  ]);
});

it('gives the e-mail address to the profile and the marketing record, the name to the profile only', async () => {
  await create(true).identify('ann', { email: 'a@example.com', name: 'Ann', theme: 'dark' });
  expect(calls()).toEqual([
    ['analytics.setProfile', 'distinct_id', 'ann'],
    ['analytics.identify', 'ann'],
    ['marketing.setUserId', 'ann'],
    ['analytics.setProfile', '$email', 'a@example.com'],
    ['marketing.updateUser', { email: 'a@example.com' }],
    ['analytics.setProfile', '$name', 'Ann'],
    ['analytics.setProfile', 'firstName', 'Ann'],
    ['analytics.setProfile', 'theme', 'dark'],
    ['marketing.updateUser', { theme: 'dark' }],
  ]);
});

it('never fails towards a screen', async () => {
  simulatedDevice.fail('analytics.identify', 'Offline');
  await create(true).identify('ann', { email: 'a@example.com' });
  expect(calls().map(([call]) => call)).toEqual(['analytics.setProfile', 'analytics.identify']);

  const { track, identify } = renderHook(useAnalytics).result.current;
  track('Pressed');
  await identify('ann');
  expect(calls()).toHaveLength(2);
});
