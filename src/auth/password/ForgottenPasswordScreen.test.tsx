import { fireEvent, screen, waitFor } from '@testing-library/react';

import { ROUTE_FORGOTTEN_PASSWORD, ROUTE_SIGN_IN_EMAIL } from '@/services/routes';
import { openRoutes, press, renderScreen, server } from '@/testing';
import { strings } from '@/text';

import { ForgottenPasswordScreen } from './ForgottenPasswordScreen';

it('leads an account without a password to the way that it has, since no mail would come', async () => {
  await renderScreen(ROUTE_FORGOTTEN_PASSWORD, ForgottenPasswordScreen, { as: null, world: {} });
  fireEvent.change(screen.getByTestId('password-input'), { target: { value: 'Social@example.com' } });
  await press(screen.getByTestId('submit-button'));
  const params = { email: 'Social@example.com', loginTypes: ['GOOGLE'] };
  await waitFor(() => expect(openRoutes().at(-1)).toMatchObject({ name: ROUTE_SIGN_IN_EMAIL, params }));
});

it('has the mail sent also where nothing tells how the account signs in', async () => {
  const forgottenPassword = jest.fn();
  await renderScreen(ROUTE_FORGOTTEN_PASSWORD, ForgottenPasswordScreen, { as: null, auth: { forgottenPassword } });
  server.on('CheckEmailAddress', { status: 500 });
  fireEvent.change(screen.getByTestId('password-input'), { target: { value: 'runner@example.com' } });
  await press(screen.getByTestId('submit-button'));
  await waitFor(() => expect(forgottenPassword).toHaveBeenCalledWith('runner@example.com'));
  await screen.findByText(strings.forgottenPasswordScreen.bottomSheetTitle);
});
