import { type BottomSheetModal, BottomSheetModalProvider } from '@gorhom/bottom-sheet';
import { act, render, screen } from '@testing-library/react';
import { createRef, useLayoutEffect } from 'react';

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

describe('whatever its owner does', () => {
  const sheet = createRef<BottomSheetModal>();
  const Owner = ({ text, onDrawn }: { text: string; onDrawn?: () => void }) => {
    useLayoutEffect(() => onDrawn?.());
    return (
      <AppBottomSheetModal ref={sheet} aria-label="Choose a shoe">
        <AppText>{text}</AppText>
      </AppBottomSheetModal>
    );
  };
  const draw = () => render(<Owner text="Trail" />, { wrapper: BottomSheetModalProvider });
  const present = () => {
    act(() => sheet.current?.present());
    return screen.findByRole('dialog');
  };

  test('it is gone when it ends just as it is redrawn', async () => {
    const { rerender } = draw();
    await present();
    // Nothing slides here. A second dismissal ends the sheet at once, as the end of the slide would.
    act(() => sheet.current?.dismiss());
    rerender(<Owner text="Saved" onDrawn={() => sheet.current?.dismiss()} />);
    expect(screen.queryByRole('dialog')).toBeNull();
  });

  test('it opens after a dismissal that found it closed', async () => {
    draw();
    act(() => sheet.current?.dismiss());
    await present();
  });
});
