import { act, fireEvent, screen, waitFor } from '@testing-library/react';

import { identity, type SocialSignInEvent } from '@/platform/identity';
import { AuthRef } from '@/services/authRef';
import { ROUTE_SIGN_UP } from '@/services/routes';
import { press, renderScreen } from '@/testing';

import { tell as spoil } from '../../../e2e/support/world.ts';
import { SignUpScreen } from './SignUpScreen';

it.each([
  ['attributes required: [email]', /does not have a valid email address/],
  ['PreSignUp failed with error SIGN_IN_WITH_EMAIL_PASS_FIRST.', /already in use/],
  ['User denied access', /^Something went wrong/],
])('a social account refused with "%s" reads %s', async (message, text) => {
  let tell = (_event: SocialSignInEvent) => {};
  jest.spyOn(identity, 'onSocialSignIn').mockImplementation((listener) => {
    tell = listener;
    return () => {};
  });
  await renderScreen(ROUTE_SIGN_UP, SignUpScreen, { as: null });
  act(() => tell({ event: 'signInWithRedirect_failure', error: new Error(message) }));
  screen.getByText(text);
});

it.each([
  ['a new address', 'mia@example.com', 'ONBOARDING'],
  ['somebody else’s', 'ana@example.com', 'UNAUTHORIZED'],
])('a sign-up whose answer is lost, and which the identity library repeats, with %s', async (_, email, state) => {
  const { world } = await renderScreen(ROUTE_SIGN_UP, SignUpScreen, { as: null, world: {} });
  await spoil(world!, 'faults', { operation: 'SignUp', after: true, times: 1, status: 504 });
  for (const [name, value] of Object.entries({
    'name-input': 'Mia',
    'email-input': email,
    'password-input': 'Secret123',
  }))
    fireEvent.change(screen.getByTestId(name), { target: { value } });
  await press(screen.getByTestId('create-account-button'));
  if (state === 'UNAUTHORIZED') await screen.findByText('This email address is already in use', {}, { timeout: 5000 });
  await waitFor(() => expect(AuthRef.current?.authState).toBe(state), { timeout: 5000 });
});
