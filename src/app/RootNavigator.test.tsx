import { act, screen } from '@testing-library/react';
import { useState } from 'react';

import { AuthRef, AuthState } from '@/services/authRef';
import { renderInApp } from '@/testing';

import { RootNavigator } from './RootNavigator';

/** Tells the first route it was opened with, as long as it stays mounted. */
const mockStack = (name: string) =>
  function MockStack({ initialRouteName }: { initialRouteName?: string }) {
    const [first] = useState(initialRouteName);
    return `${name} ${first ?? ''}`.trim();
  };
jest.mock('./routeTable/signedOut', () => ({ InsecureStackNavigator: mockStack('signed out') }));
jest.mock('./routeTable/planning', () => ({
  IntroductionStackNavigator: mockStack('introduction'),
  OnboardingStackNavigator: mockStack('questionnaire'),
}));
jest.mock('./SecureNavigator', () => ({ SecureNavigator: mockStack('signed in') }));
jest.mock('./ForceUpdateScreen', () => ({ ForceUpdateScreen: mockStack('update') }));

const enter = (state: AuthState) => act(async () => AuthRef.current?.setAuthState(state));

it.each([
  [AuthState.UNAUTHORIZED, 'signed out Welcome'],
  [AuthState.COGNITO_MIGRATION, 'signed out MigrationSignIn'],
  [AuthState.INTRODUCTION, 'introduction'],
  [AuthState.ONBOARDING, 'questionnaire WelcomeToClub'],
  [AuthState.ONBOARDING_RETURNED, 'questionnaire WhatsYourGoal'],
  [AuthState.FORCE_UPDATE, 'update'],
  [AuthState.AUTHENTICATED, 'signed in'],
])('%s shows the stack "%s"', async (authState, expected) => {
  await renderInApp(<RootNavigator />, { auth: { authState } });
  expect(await screen.findByText(expected)).toBeTruthy();
});

it('leaves a stack mounted when the next state shares it', async () => {
  await renderInApp(<RootNavigator />);
  await enter(AuthState.ONBOARDING);
  await enter(AuthState.ONBOARDING_RETURNED);
  expect(screen.getByText('questionnaire WelcomeToClub')).toBeTruthy();
});
