import { act, screen } from '@testing-library/react';

import { identity, type SocialSignInEvent } from '@/platform/identity';
import { ROUTE_SIGN_UP } from '@/services/routes';
import { renderScreen } from '@/testing';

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
