/*
 * Checks the advanced settings through their screens: which values the list shows, how it recovers
 * from a failed request, what the slider lets through and how a change gets to the summary. The
 * server and the navigation come from the shared test helpers.
 */
import { act, screen } from '@testing-library/react';

import type { OnboardingParams } from '@/running/questions/answers';
import { navigationRef } from '@/services/navigation';
import * as route from '@/services/routes';
import { openRoutes, press, renderScreen, server } from '@/testing';
import { goOn, isBlocked, slide } from '@/testing/questions';

import { AdvancedSettingsOnboardingScreen } from './AdvancedSettingsOnboardingScreen';
import { LongestRunOnboardingScreen } from './MileageOnboardingScreens';

/**
 * Shown in miles, so that a mix-up between the shown unit and the stored kilometres would surface.
 */
const answers: OnboardingParams = { ability: 'INTERMEDIATE', distanceGoal: 10, runsPerWeek: 3, uom: 'MILES' };

const showList = (more: OnboardingParams) =>
  renderScreen(route.ROUTE_ADVANCED_SETTINGS_ONBOARDING, AdvancedSettingsOnboardingScreen, {
    as: 'new',
    params: { ...answers, ...more },
  });
const fail = () => server.on('GetAdvancedSettingsDefaults', { errors: [{ message: 'Out of order' }] });

test('the runner’s own distances need no suggestion, and 0 is one of them', async () => {
  fail();
  // Both distances are given, so the failed request doesn't matter. 16 km is about 9.9 miles,
  // hence 10mi.
  await showList({ weeklyMileage: 0, longestRun: 16, ability: 'BEGINNER' });
  screen.getByText('0mi');
  screen.getByText('10mi');
  expect(screen.queryByTestId('training-mode')).toBeNull();
});

test('suggestions that didn’t come can be asked for again', async () => {
  fail();
  await showList({ weeklyMileage: 30 });
  server.answer = undefined;
  await press('Refresh');
  // The runner's own 30 km, about 18.6 miles. Only the longest run below comes from the
  // suggestion.
  screen.getByText('19mi');
  screen.getByText('4mi');
});

test('the slider goes beyond what is allowed, and only an allowed distance is taken, in kilometres', async () => {
  await renderScreen(route.ROUTE_LONGEST_RUN_ONBOARDING, LongestRunOnboardingScreen, { as: 'new', params: answers });
  slide('End');
  screen.getByText(/move to a higher ability level/);
  slide('Home');
  screen.getByText(/move to a lower ability level/);
  // The slider stands at 0 here, which is on its scale but below the accepted range.
  expect(isBlocked()).toBe(true);
  // Twelve steps from 0 make 12 km, about 7.5 miles and just under the half, so 7mi is shown while
  // 12 is submitted.
  slide('ArrowRight', 12);
  screen.getByText('7mi');
  expect(await goOn()).toEqual({
    name: route.ROUTE_ADVANCED_SETTINGS_ONBOARDING,
    params: { ...answers, longestRun: 12 },
  });
});

test('a confirmed change reaches the summary when the system goes back', async () => {
  await showList({});
  const summary = { name: route.ROUTE_PLAN_READY_ONBOARDING, params: answers };
  // Puts the summary beneath the open list, so that there is a screen to go back to.
  act(() => navigationRef.reset({ index: 1, routes: [summary, ...openRoutes()] }));
  // Stands for the return from a question with a new answer. Going back is then done without the
  // header, so only the effect can have updated the summary.
  act(() => navigationRef.setParams({ trainingMode: 'BALANCED' }));
  act(() => navigationRef.goBack());
  expect(openRoutes()).toEqual([{ ...summary, params: { ...answers, trainingMode: 'BALANCED' } }]);
});
