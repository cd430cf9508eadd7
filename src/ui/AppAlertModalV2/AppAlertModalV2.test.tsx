import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { useState } from 'react';

import { simulatedDevice } from '@/platform/simulator';
import { navigationRef } from '@/services/navigation';
import { ROUTE_SUPPORT_HOME } from '@/services/routes';
import { renderInApp } from '@/testing';
import { AppButton } from '@/ui/AppButton';

import { AppAlertModalV2 } from '.';
import type { AppAlertModalV2Props } from './types';

const onClose = jest.fn();

const show = (props: Partial<AppAlertModalV2Props>) =>
  renderInApp(<AppAlertModalV2 isOpen onClose={onClose} title="Safety key pulled" {...props} />);

beforeEach(() => onClose.mockClear());

test.each([
  [true, 1],
  [false, 0],
])('a notification while it is open: %s asks it to close %d times', async (isOpen, times) => {
  await show({ isOpen });
  act(() => simulatedDevice.notifications.send({}));
  expect(onClose).toHaveBeenCalledTimes(times);
});

test.each([
  [{}, 1],
  [{ isOpen: false }, 0],
  [{ staysOpen: true }, 0],
])('a link opens a screen over it: %j asks it to close %d times', async (props, times) => {
  await show(props);
  act(() => navigationRef.navigate(ROUTE_SUPPORT_HOME));
  expect(onClose).toHaveBeenCalledTimes(times);
});

test.each([
  [false, 1],
  [true, 0],
])('Escape does what the close button does; hidden: %s', async (hideCloseBtn, times) => {
  await show({ hideCloseBtn });
  fireEvent.keyUp(document, { key: 'Escape' });
  expect(onClose).toHaveBeenCalledTimes(times);
});

test('a button needs a text, and with a task of its own leaves closing to its caller', async () => {
  const onPress = jest.fn();
  await show({ hideCloseBtn: true, confirmBtn: { text: 'Stop alarm', onPress }, secondaryBtn: { text: '' } });
  fireEvent.click(screen.getByRole('button'));
  await show({ secondaryBtn: { text: 'Try again', onPress } });
  fireEvent.click(screen.getByRole('button', { name: 'Try again' }));
  expect(onPress).toHaveBeenCalledTimes(2);
  expect(onClose).not.toHaveBeenCalled();
});

test('a dialog is made when it first opens, and stays for the next time', async () => {
  const { rerender } = await renderInApp(null);
  const layers = () => document.body.childElementCount;
  const before = layers();
  const made: number[] = [];
  for (const isOpen of [false, true, false, true]) {
    await rerender(<AppAlertModalV2 isOpen={isOpen} onClose={onClose} title="Safety key pulled" />);
    made.push(layers() - before);
    expect(!!screen.queryByRole('dialog')).toBe(isOpen);
  }
  expect(made).toEqual([0, 1, 1, 1]);
});

test('a button that leads elsewhere does so once the dialog has gone, and not after a later "No"', async () => {
  const leave = jest.fn();
  function Question() {
    const [isOpen, setIsOpen] = useState(true);
    return (
      <>
        <AppAlertModalV2
          isOpen={isOpen}
          onClose={() => setIsOpen(false)}
          confirmBtn={{ text: 'Leave', next: leave }}
          secondaryBtn={{ text: 'No' }}
        />
        <AppButton onPress={() => setIsOpen(true)}>Ask</AppButton>
      </>
    );
  }
  await renderInApp(<Question />);
  fireEvent.click(screen.getByRole('button', { name: 'Leave' }));
  await waitFor(() => expect(leave).toHaveBeenCalledTimes(1));

  fireEvent.click(screen.getByRole('button', { name: 'Ask' }));
  fireEvent.click(await screen.findByRole('button', { name: 'No' }));
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull());
  expect(leave).toHaveBeenCalledTimes(1);
});

test.each([
  ['says nothing', undefined, 1],
  ['has failed', false, 0],
])('what a button leads to waits for its request, which %s', async (_, answer, times) => {
  const leave = jest.fn();
  const request = Promise.withResolvers<unknown>();
  await show({ confirmBtn: { text: 'Delete', onPress: () => request.promise, next: leave } });
  fireEvent.click(screen.getByRole('button', { name: 'Delete' }));
  await act(async () => {});
  expect([onClose, leave].map((each) => each.mock.calls.length)).toEqual([0, 0]);

  await act(async () => request.resolve(answer));
  expect([onClose, leave].map((each) => each.mock.calls.length)).toEqual([times, times]);
});

test('a runner who has gone elsewhere during the request is led on once they are back', async () => {
  const leave = jest.fn();
  const request = Promise.withResolvers<void>();
  await show({ confirmBtn: { text: 'Delete', onPress: () => request.promise, next: leave } });
  fireEvent.click(screen.getByRole('button', { name: 'Delete' }));
  act(() => navigationRef.navigate(ROUTE_SUPPORT_HOME));
  await act(async () => request.resolve());
  expect(leave).not.toHaveBeenCalled();

  act(() => navigationRef.goBack());
  expect(leave).toHaveBeenCalledTimes(1);
});
