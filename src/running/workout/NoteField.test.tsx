import { fireEvent, screen } from '@testing-library/react';

import { press, renderInApp } from '@/testing';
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
      <NoteField onSave={onSave} />
      <AppButton onPress={leave}>Leave</AppButton>
    </>,
  );
  write('Felt goof');
  await press('Leave');
  expect(onSave.mock.calls).toEqual([['Felt good', '']]);
});
