import { type BottomSheetModal, BottomSheetModalProvider } from '@gorhom/bottom-sheet';
import { act, render, screen } from '@testing-library/react';
import { createRef } from 'react';

import { AppText } from '@/ui/AppText';

import { AppBottomSheetModal } from '.';

test('is a dialog with a name, and none of its parts passes for a control', async () => {
  const sheet = createRef<BottomSheetModal>();
  render(
    <BottomSheetModalProvider>
      <AppBottomSheetModal ref={sheet} aria-label="Choose a shoe">
        <AppText>Trail</AppText>
      </AppBottomSheetModal>
    </BottomSheetModalProvider>,
  );
  act(() => sheet.current?.present());
  const dialog = await screen.findByRole('dialog', { name: 'Choose a shoe' });
  expect(dialog.querySelectorAll('[role=slider], [aria-label]:not([aria-label=""])')).toHaveLength(0);
});
