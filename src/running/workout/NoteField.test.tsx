import { fireEvent, screen } from '@testing-library/react';

import { MkkvStorage } from '@/services/store';
import { press, renderInApp, settle } from '@/testing';
import { AppButton } from '@/ui/AppButton';

import { NoteField } from './NoteField';

test('a word that an iPhone corrects while the field is left is saved as corrected', async () => {
  const write = (value: string) => fireEvent.change(screen.getByRole('textbox'), { target: { value } });
  const onSave = jest.fn(async () => true);
  // As there, both events come before anything is drawn anew.
  const leave = () => {
    write('Felt good');
    fireEvent.blur(screen.getByRole('textbox'));
  };
  await renderInApp(
    <>
      <NoteField about="day" onSave={onSave} />
      <AppButton onPress={leave}>Leave</AppButton>
    </>,
  );
  write('Felt goof');
  await press('Leave');
  expect(onSave.mock.calls).toEqual([['Felt good', '']]);
});

test('a half-written note outlives the app, and is saved once its field is left', async () => {
  const onSave = jest.fn(async () => true);
  const open = () => renderInApp(<NoteField about="day" stored="Windy" onSave={onSave} />);
  const field = () => screen.getByRole<HTMLInputElement>('textbox');
  const { unmount } = await open();
  fireEvent.change(field(), { target: { value: 'Windy and c' } });
  const left = MkkvStorage.getString('UNSENT_CONTENT')!;
  // Closing the screen saves it, which the end of the app doesn't.
  unmount();
  await settle();
  onSave.mockClear();
  MkkvStorage.set('UNSENT_CONTENT', left);

  const again = await open();
  expect(field().value).toBe('Windy and c');
  fireEvent.blur(field());
  await settle();
  expect(onSave.mock.calls).toEqual([['Windy and c', 'Windy']]);
  again.unmount();
  await open();
  expect(field().value).toBe('Windy');
});

test('a field that opens while its note is being sent saves only what is changed there', async () => {
  let answer = (_isKept: boolean) => {};
  const onSave = jest.fn(() => new Promise<boolean>((resolve) => (answer = resolve)));
  const open = (stored: string) => renderInApp(<NoteField about="day" stored={stored} onSave={onSave} />);
  const write = (value: string) => fireEvent.change(screen.getByRole('textbox'), { target: { value } });
  const first = await open('');
  write('Windy day');
  first.unmount();
  // What waits to be sent is shown as if it were there.
  const second = await open('Windy day');
  answer(true);
  write('Calm day');
  second.unmount();
  expect(onSave.mock.calls).toEqual([
    ['Windy day', ''],
    ['Calm day', 'Windy day'],
  ]);
  answer(false);
  await settle();
  await open('Windy day');
  expect(screen.getByRole<HTMLInputElement>('textbox').value).toBe('Calm day');
});
