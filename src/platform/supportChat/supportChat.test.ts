import { act, screen, waitFor } from '@testing-library/react';
import userEvent from '@testing-library/user-event';

import * as articleIds from '@/text/constants/articles';

import { simulatedDevice } from '../simulator';
import { supportChat } from '.';
import { articlesOf, COLLECTIONS } from './helpCentre';

test('the chat covers the app, answers a message and closes', async () => {
  await act(() => supportChat.openComposer('My plan'));
  await userEvent.type(await screen.findByLabelText('Message'), ' is gone');
  await userEvent.click(screen.getByText('Send'));
  expect(screen.getByText('My plan is gone')).toBeTruthy();
  act(() => simulatedDevice.clock.advance(2000));
  expect(screen.getByText(/look into it/)).toBeTruthy();
  await userEvent.keyboard('{Escape}');
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull());
});

test('the simulated help centre has an article for every place that opens one', () => {
  expect(
    COLLECTIONS.flatMap(articlesOf)
      .map(({ id }) => id)
      .sort(),
  ).toEqual(Object.values(articleIds).sort());
});
