import { act, fireEvent, screen } from '@testing-library/react';

import { simulatedDevice } from '@/platform/simulator';
import { ROUTE_ACCOUNT_EDIT_EMAIL, ROUTE_ACCOUNT_EDIT_NAME, ROUTE_ACCOUNT_MANAGE_PROFILE } from '@/services/routes';
import { openRouteNames, press, renderInApp, renderScreen, server, toast } from '@/testing';

import { ImageUploadModal } from './ImageUploadModal';
import { WhatsYourEmailScreen } from './WhatsYourEmailScreen';
import { WhatsYourNameScreen } from './WhatsYourNameScreen';

const type = (testID: string, value: string) => fireEvent.change(screen.getByTestId(testID), { target: { value } });
const isOff = (name: string) => screen.getByRole('button', { name }).getAttribute('aria-disabled') === 'true';

async function changeEmail(answer: object) {
  server.on('UpdateEmail', { data: { updateEmail: answer } });
  const forceRefreshToken = jest.fn(async () => {});
  await renderScreen(ROUTE_ACCOUNT_EDIT_EMAIL, WhatsYourEmailScreen, {
    params: { email: 'ana@example.com' },
    auth: { forceRefreshToken },
  });
  type('email-input', 'ANA@example.com');
  expect(isOff('Done')).toBe(true);
  type('email-input', ' Anna@Example.com ');
  await press('Done');
  await press('Confirm');
  expect(server.sent('UpdateEmail')).toEqual([{ input: { email: 'anna@example.com' } }]);
  return forceRefreshToken;
}

test('a new address needs new tokens', async () => {
  const refresh = await changeEmail({ __typename: 'User', id: 'runner', email: 'anna@example.com' });
  expect(refresh).toHaveBeenCalledTimes(1);
  expect(isOff('Done')).toBe(true);
});

test.each([
  [{ __typename: 'UpdateEmailError', code: 'EMAIL_ALREADY_EXISTS' }, /already in use/],
  [{ __typename: 'UpdateEmailError', code: 'NEWER_REASON' }, /^Something went wrong/],
  [{ __typename: 'User', id: 'runner', email: 'ana@example.com' }, /^Something went wrong/],
])('%j is explained, and the address stays', async (answer, message) => {
  const refresh = await changeEmail(answer);
  screen.getByText(message);
  expect(refresh).not.toHaveBeenCalled();
  expect(isOff('Done')).toBe(false);
});

test('a name is sent with its capital; the old one goes back without a request', async () => {
  await renderScreen(ROUTE_ACCOUNT_EDIT_NAME, WhatsYourNameScreen, { params: { name: 'Ana' } });
  type('name-input', 'Ana ');
  await press('Done');
  expect([openRouteNames().at(-1), server.sent('UpdateName')]).toEqual([ROUTE_ACCOUNT_MANAGE_PROFILE, []]);
});

test('a plan that fails over the new name leaves a way back', async () => {
  server.on('UpdateName', {
    data: { updateName: { __typename: 'User', id: 'runner', name: 'Zoe', activeOrder: '1' } },
  });
  server.on('GetOrderStatus', { data: { getOrderStatus: { __typename: 'Order', id: '1', status: 'FAILED' } } });
  await renderScreen(ROUTE_ACCOUNT_EDIT_NAME, WhatsYourNameScreen, { params: { name: 'Ana' } });
  type('name-input', 'zoe');
  await press('Done');
  expect(server.sent('UpdateName')).toEqual([{ input: { name: 'Zoe' } }]);
  // It stands at the runner's posts too.
  expect(server.sent('GetUserCommunityProfile')).toHaveLength(1);
  screen.getByRole('button', { name: 'Go back' });
});

test.each([
  ['Choose from gallery', 'photoLibrary', /photo library access/, 'photos.pick'],
  ['Take photo', 'camera', /camera access/, 'photos.take'],
] as const)('%s says why there is no picture', async (button, permission, reason, call) => {
  const [onClose, upload] = [jest.fn(), jest.fn()];
  simulatedDevice.phone.set({ platform: 'ios' });
  simulatedDevice.fail(call, 'The picker crashed');
  const modal = (isOpen: boolean) => <ImageUploadModal isOpen={isOpen} onClose={onClose} handleImageUpload={upload} />;
  const { rerender } = await renderInApp(modal(true));
  await press(button);
  expect([toast(), onClose.mock.calls.length]).toEqual(['Error uploading image', 1]);

  simulatedDevice.permissions.set({ [permission]: 'blocked' });
  await press(button);
  expect(onClose).toHaveBeenCalledTimes(2);
  await rerender(modal(false));
  await screen.findByText(reason);
  expect(upload).not.toHaveBeenCalled();
});

test('a notification leaves the menu open while the phone’s pictures lie over it', async () => {
  const onClose = jest.fn();
  await renderInApp(<ImageUploadModal isOpen onClose={onClose} handleImageUpload={jest.fn()} />);
  await press('Choose from gallery');
  act(() => simulatedDevice.notifications.send({}));
  expect(onClose).not.toHaveBeenCalled();
});
