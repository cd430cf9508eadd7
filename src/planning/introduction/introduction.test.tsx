/*
 * Checks the first and the last page of the introduction, using simulated time for the wait and a
 * mocked setter for the entry into the app.
 */
import { screen } from '@testing-library/react';

import { ROUTE_INTRO_WELCOME, ROUTE_INTRO_WORKOUTS } from '@/services/routes';
import { getBooleanFromMkkvStorage, HAS_SEEN_INTRO_WORKOUTS_SCREEN } from '@/services/store';
import { openRouteNames, openRoutes, pass, press, renderScreen, server } from '@/testing';

import { IntroWelcomeScreen } from './IntroWelcomeScreen';
import { IntroWorkoutsScreen } from './IntroWorkoutsScreen';

test('nothing is asked for 25 seconds; then the runner is welcomed to the plan for their race', async () => {
  await renderScreen(ROUTE_INTRO_WELCOME, IntroWelcomeScreen, { as: 'friend' });
  // At 20 of the 25 seconds no request may have gone out.
  await pass(20_000);
  expect(server.asked()).toEqual([]);
  // This completes the 25 seconds and triggers the first question; the short step after it leaves
  // time for the answer to be shown.
  await pass(5000);
  await pass(100);
  screen.getByText('Hi Friend, welcome to your Harbour Run Half Marathon Plan');
  await press('Continue');
  expect(openRouteNames().at(-1)).toBe('IntroCoach');
});

test('the types of run are asked of the server, and the last button opens the app', async () => {
  // The mock only records the call, so the page stays open and a run can still be pressed after
  // Continue.
  const setAuthState = jest.fn();
  await renderScreen(ROUTE_INTRO_WORKOUTS, IntroWorkoutsScreen, { as: 'ana', auth: { setAuthState } });
  expect(getBooleanFromMkkvStorage(HAS_SEEN_INTRO_WORKOUTS_SCREEN)).toBe(true);
  await press('Continue');
  expect(setAuthState).toHaveBeenCalledWith('AUTHENTICATED');
  await press(/Long Run/);
  expect(openRoutes().at(-1)).toEqual({ name: 'IntroWorkoutDetailsModal', params: { runType: 'LONG_RUN' } });
});
