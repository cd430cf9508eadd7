import { act, render, screen } from '@testing-library/react';
import { useState } from 'react';

import { AuthContext } from '@/services/authContext';
import { type AuthContextValue, AuthState } from '@/services/authRef';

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

const rootIn = (authState: AuthState) => (
  <AuthContext value={{ authState } as AuthContextValue}>
    <RootNavigator />
  </AuthContext>
);

it.each([
  [AuthState.UNAUTHORIZED, 'signed out Welcome'],
  [AuthState.COGNITO_MIGRATION, 'signed out MigrationSignIn'],
  [AuthState.INTRODUCTION, 'introduction'],
  [AuthState.ONBOARDING, 'questionnaire WelcomeToClub'],
  [AuthState.ONBOARDING_RETURNED, 'questionnaire WhatsYourGoal'],
  [AuthState.FORCE_UPDATE, 'update'],
  [AuthState.AUTHENTICATED, 'signed in'],
])('%s shows the stack "%s"', async (authState, expected) => {
  await act(async () => render(rootIn(authState)));
  expect(await screen.findByText(expected)).toBeTruthy();
});

it('leaves a stack mounted when the next state shares it', async () => {
  const { rerender } = await act(async () => render(rootIn(AuthState.ONBOARDING)));
  await act(async () => rerender(rootIn(AuthState.ONBOARDING_RETURNED)));
  expect(screen.getByText('questionnaire WelcomeToClub')).toBeTruthy();
});
