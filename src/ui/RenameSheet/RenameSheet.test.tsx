import type { BottomSheetModal } from '@gorhom/bottom-sheet';
import { act, screen } from '@testing-library/react';
import { createRef } from 'react';

import { press, renderInApp, settle, toast } from '@/testing';

import { RenameSheet } from '.';

test.each([
  ['done', undefined],
  ['failed', 'Something went wrong, please try again'],
])('a change that is %s late leaves the sheet alone that was opened since', async (end, told) => {
  let answer = () => {};
  const change = () =>
    new Promise<void>((resolve, reject) => (answer = end === 'done' ? resolve : () => reject(new Error('Busy'))));
  const sheet = createRef<BottomSheetModal>();
  const texts = { title: 'Name', placeholder: 'Name of it', button: 'Update', name: 'Old' };
  const draw = (key: string) => (
    <RenameSheet key={key} {...texts} bottomSheetModalRef={sheet} rule={() => undefined} onSubmit={change} />
  );
  const open = () => {
    act(() => sheet.current?.present());
    return screen.findByPlaceholderText('Name of it');
  };

  const { rerender } = await renderInApp(draw('first'));
  await open();
  await press('Update');
  // Nothing slides here, so the first sheet goes with its owner.
  await rerender(draw('second'));
  await open();
  const dismiss = jest.spyOn(sheet.current!, 'dismiss');
  answer();
  await settle();
  expect([dismiss.mock.calls, toast()]).toEqual([[], told]);

  await press('Update');
  answer();
  await settle();
  expect(dismiss.mock.calls).toHaveLength(end === 'done' ? 1 : 0);
});
