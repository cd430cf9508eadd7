import {
  BottomSheetBackdrop,
  type BottomSheetBackdropProps,
  BottomSheetModal,
  type BottomSheetModalProps,
} from '@gorhom/bottom-sheet';
import type { Ref } from 'react';

import { useThemeColors } from '@/ui/theme';

import { LockedSheetContainer, SheetContainer } from './SheetContainer';

type AppBottomSheetModalProps = BottomSheetModalProps & { ref?: Ref<BottomSheetModal> };

/**
 * The app's bottom sheet: presented, dismissed and closed through its ref. It comes with a backdrop and the theme's
 * background; the back button and Escape close it unless `enablePanDownToClose` is false. With reduced motion it is
 * simply there: the animations see to that themselves.
 */
export function AppBottomSheetModal({ accessible = false, ...sheetProps }: AppBottomSheetModalProps) {
  const colors = useThemeColors();
  return (
    <BottomSheetModal
      backdropComponent={SheetBackdrop}
      backgroundStyle={{
        backgroundColor: colors.whiteBackground,
        // In the dark theme the sheet is as black as the darkened screen.
        borderTopWidth: 1,
        borderColor: colors.porcelain.border,
      }}
      handleIndicatorStyle={{ backgroundColor: colors.echoBlue }}
      containerComponent={sheetProps.enablePanDownToClose === false ? LockedSheetContainer : SheetContainer}
      {...sheetProps}
      accessible={accessible}
    />
  );
}

AppBottomSheetModal.displayName = 'AppBottomSheetModal';

/** Shows while the sheet is open; a touch closes it. */
export const SheetBackdrop = (props: BottomSheetBackdropProps) => (
  <BottomSheetBackdrop
    {...props}
    appearsOnIndex={0}
    disappearsOnIndex={-1}
    accessible={false}
    accessibilityRole="none"
  />
);
