import type { BottomSheetModal } from '@gorhom/bottom-sheet';
import { act, fireEvent, screen } from '@testing-library/react';
import { createRef } from 'react';

import { renderInApp } from '@/testing';

import { ListSelectBottomSheet } from '.';

test.each(['türk', 'turk', 'Turkiye '])('“%s” finds Türkiye', async (typed) => {
  const sheet = createRef<BottomSheetModal>();
  await renderInApp(
    <ListSelectBottomSheet
      bottomSheetModalRef={sheet}
      title="Country"
      values={['Réunion', 'Türkiye']}
      valueSelected={() => {}}
    />,
  );
  act(() => sheet.current?.present());
  fireEvent.change(await screen.findByRole('textbox'), { target: { value: typed } });
  expect(screen.queryByText('Türkiye')).not.toBeNull();
  expect(screen.queryByText('Réunion')).toBeNull();
});
