import { fireEvent, screen } from '@testing-library/react';

import { simulatedDevice } from '@/platform/simulator';
import { asDay } from '@/services/calendarDay';
import * as route from '@/services/routes';
import { openRouteNames, openRoutes, press, renderScreen, server, toast } from '@/testing';

import { AbilityOnboardingScreen } from '../ability/AbilityScreens';
import { TerrainOnboardingScreen } from '../terrain/TerrainOnboardingScreen';
import { nextInChain } from './chain';
import { DateOfBirthScreen } from './DateOfBirthScreens';
import { GenderScreenV1 } from './GenderScreens';
import { getTestimonial } from './getTestimonial';
import { isOfAge } from './isOfAge';
import { SocialProofScreen } from './SocialProofScreens';

const every = { socialProof: true, dateOfBirth: true, gender: true };

test.each<[...Parameters<typeof nextInChain>, string, boolean?]>([
  ['V2', 'ability', {}, every, 'SocialProof', undefined],
  ['V1', 'socialProof', {}, every, 'DateOfBirthV1', false],
  ['V2', 'ability', {}, { dateOfBirth: true, optionalDateOfBirth: true }, 'DateOfBirth', true],
  ['V2', 'ability', {}, { optionalGender: true }, 'Gender', true],
  ['V2', 'dateOfBirth', { isOptional: false }, { ...every, optionalGender: true }, 'Gender', false],
  ['V2', 'gender', {}, every, 'CurrentRaceTimeOnboarding', undefined],
  ['V1', 'gender', {}, every, 'PlanRecommendation', undefined],
  ['V1', 'ability', { fromDeepLink: true }, {}, 'WhatsYourRaceTime', undefined],
])('%s from %s with %j and the pages %j leads to %s', (flow, from, answers, pages, name, isOptional) => {
  expect(nextInChain(flow, from, answers, pages)).toEqual({ route: name, params: { ...answers, isOptional } });
});

test.each([
  ['new', 'ios', 'PlanTestimonialOnboarding', 'SocialProof'],
  ['new', 'android', 'AbilityOnboarding', 'CurrentRaceTimeOnboarding'],
  ['ana', 'ios', 'AbilityOnboarding', 'CurrentRaceTimeOnboarding'],
] as const)('runner "%s" on %s goes on to %s and %s', async (as, platform, afterTerrain, afterAbility) => {
  simulatedDevice.phone.set({ platform });
  simulatedDevice.flags.set({ layers: { onboarding: { showTestimonial: true, showSocialProof: true } } });
  const params = { distanceGoal: 10 };
  const { unmount } = await renderScreen(route.ROUTE_TERRAIN_ONBOARDING, TerrainOnboardingScreen, { as, params });
  await press('Continue');
  expect(openRoutes()[1]).toEqual({ name: afterTerrain, params: { ...params, terrain: 'Flat' } });
  unmount();

  await renderScreen(route.ROUTE_ABILITY_ONBOARDING, AbilityOnboardingScreen, { as, params });
  await press(screen.getByTestId('advanced'));
  await press('Continue');
  expect(openRoutes()[1]).toEqual({ name: afterAbility, params: { ...params, ability: 'ADVANCED' } });
});

test.each([
  ['2009-03-10', '2027-03-10', true],
  ['2009-03-11', '2027-03-10', false],
  ['2010-02-28', '2028-02-29', true],
  ['2010-03-01', '2028-02-29', false],
  ['2008-02-29', '2026-02-28', false],
  ['2008-02-29', '2026-03-01', true],
])('born on %s, of age on %s: %s', (born, today, expected) => {
  expect(isOfAge(asDay(born), asDay(today))).toBe(expected);
});

test('a date of birth must be 18 years back, and stays for another try when it isn’t saved', async () => {
  const world = { now: '2027-03-10T12:00:00Z' };
  await renderScreen(route.ROUTE_DATE_OF_BIRTH, DateOfBirthScreen, { as: 'new', world, params: {} });
  const pick = (value: string) => fireEvent.change(screen.getByLabelText(/^DATE/), { target: { value } });
  expect(screen.queryByText(/18 or older|Maybe later/)).toBeNull();
  await press('Continue');
  pick('2009-03-11');
  screen.getByText('You must be 18 or older to use Kelvo');
  await press('Continue');
  expect(server.sent('AddDateOfBirthToUser')).toEqual([]);

  pick('2009-03-10');
  server.on('AddDateOfBirthToUser', { status: 500 });
  await press('Continue');
  expect(toast()).toBe('Something went wrong, please try again');
  expect(openRoutes()).toHaveLength(1);
  server.answer = undefined;
  await press('Continue');
  expect(server.sent('AddDateOfBirthToUser')[1]).toEqual({ input: { dateOfBirth: '10 Mar 2009' } });
  expect(openRouteNames()[1]).toBe('CurrentRaceTimeOnboarding');
});

test.each([
  ['Maybe later', []],
  ['Continue', [{ input: { gender: 'NON_BINARY' } }]],
])('"%s" on the gender sends %j', async (button, sent) => {
  await renderScreen(route.ROUTE_GENDER_V1, GenderScreenV1, { as: 'new', params: { isOptional: true } });
  await press(screen.getByText('Non-Binary'));
  await press(button);
  expect(server.sent('AddGenderToUser')).toEqual(sent);
  expect(openRoutes()[1]).toEqual({ name: 'PlanRecommendation', params: { isOptional: true } });
});

test.each([
  ['ELITE_PLUS', /^There are 10k other Elite Plus runners/],
  ['BEGINNER', /^There are 99k other Beginner runners/],
  ['NEW_TO_RUNNING', /^There are 30k other/],
] as const)('the company of a runner who is %s', async (ability, line) => {
  simulatedDevice.flags.set({ stores: { socialproofonboarding: { BEGINNER: '99k' } } });
  await renderScreen(route.ROUTE_SOCIAL_PROOF, SocialProofScreen, { params: { ability } });
  screen.getByText(line);
});

test.each([
  [{ distanceGoal: 21.0975 }, 'Femi, '],
  [{ distanceGoal: 9.96 }, 'Ines, '],
  [{ distanceGoal: 21 }, 'Joss, '],
  [{ distanceGoal: 10, distanceGoalUnit: 'MILES' }, 'Joss, '],
  [{}, 'Joss, '],
] as const)('the review for %j is signed "%s"', (goal, reviewer) => {
  expect(getTestimonial(goal).reviewer).toBe(reviewer);
});
