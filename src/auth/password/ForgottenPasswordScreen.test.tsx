import { fireEvent, screen, waitFor } from '@testing-library/react';

import { ROUTE_FORGOTTEN_PASSWORD, ROUTE_SIGN_IN_EMAIL } from '@/services/routes';
import { openRoutes, press, renderScreen, server, toast } from '@/testing';
import { strings } from '@/text';

import { ForgottenPasswordScreen } from './ForgottenPasswordScreen';

it('leads an account without a password to the way that it has, since no mail would come', async () => {
  await renderScreen(ROUTE_FORGOTTEN_PASSWORD, ForgottenPasswordScreen, { as: null, world: {} });
  fireEvent.change(screen.getByTestId('password-input'), { target: { value: 'Social@example.com' } });
  await press(screen.getByTestId('submit-button'));
  const params = { email: 'Social@example.com', loginTypes: ['GOOGLE'] };
  await waitFor(() => expect(openRoutes().at(-1)).toMatchObject({ name: ROUTE_SIGN_IN_EMAIL, params }));
});

it('says so when it can’t find out whether an account has a password, and no mail is promised', async () => {
  await renderScreen(ROUTE_FORGOTTEN_PASSWORD, ForgottenPasswordScreen, { as: null, world: {} });
  server.on('CheckEmailAddress', { status: 500 });
  fireEvent.change(screen.getByTestId('password-input'), { target: { value: 'social@example.com' } });
  await press(screen.getByTestId('submit-button'));
  await waitFor(() => expect(toast()).toBe(strings.common.error));
  expect(screen.queryByText(strings.forgottenPasswordScreen.bottomSheetTitle)).toBeNull();
});
