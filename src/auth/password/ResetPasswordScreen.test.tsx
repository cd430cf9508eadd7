import { act, fireEvent, screen } from '@testing-library/react';

import { identity } from '@/platform/identity';
import { navigationRef } from '@/services/navigation';
import { ROUTE_RESET_PASSWORD } from '@/services/routes';
import { press, renderScreen } from '@/testing';

import { ResetPasswordScreen } from './ResetPasswordScreen';

it('says nothing more of an expired link once a new one has been opened', async () => {
  const message = 'Invalid code provided, please request a code again.';
  const refusal = Object.assign(new Error(message), { name: 'ExpiredCodeException' });
  const confirm = jest.spyOn(identity, 'confirmPasswordReset').mockRejectedValueOnce(refusal);
  await renderScreen(ROUTE_RESET_PASSWORD, ResetPasswordScreen, {
    as: null,
    params: { code: 'old', email: 'ana@example.com' },
  });
  const reset = async () => {
    for (const name of ['New password', 'Re-enter new password']) {
      fireEvent.change(screen.getByPlaceholderText(name), { target: { value: 'Walking2' } });
    }
    await press('Reset password');
  };
  await reset();
  screen.getByText(message);

  act(() => navigationRef.setParams({ code: 'new', email: 'ana@example.com' }));
  expect(screen.queryByText(message)).toBeNull();
  confirm.mockResolvedValueOnce();
  await reset();
  expect(confirm).toHaveBeenLastCalledWith('ana@example.com', 'new', 'Walking2');
});
