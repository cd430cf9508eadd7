import { BottomSheetModalProvider } from '@gorhom/bottom-sheet';
import type { ComponentType } from 'react';

/** Lets a navigator's screens open bottom sheets, which are then drawn in its theme. */
export function withSheets<P extends object>(Navigator: ComponentType<P>): ComponentType<P> {
  return function NavigatorWithSheets(props: P) {
    return (
      <BottomSheetModalProvider>
        <Navigator {...props} />
      </BottomSheetModalProvider>
    );
  };
}
