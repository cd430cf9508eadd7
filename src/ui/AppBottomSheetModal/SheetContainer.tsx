import { type BottomSheetProps, useBottomSheetModal } from '@gorhom/bottom-sheet';
import type { PropsWithChildren, ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';

import { SheetTextField } from '@/ui/AppTextInput/PlatformField';
import { Z_INDEX } from '@/ui/theme';

import { sheetField } from './sheetField';
import { useHiddenBeneath } from './SheetHost';
import { useFocusInside } from './useFocusInside';

/** Around an open sheet: names it, and keeps screen readers and the keyboard's focus in it. */
export function SheetContainer({ children }: PropsWithChildren) {
  // The library hands its container nothing but the sheet itself.
  const { 'aria-label': name, enablePanDownToClose: canClose } = (
    children as ReactElement<BottomSheetProps & { 'aria-label': string }>
  ).props;
  const { dismiss } = useBottomSheetModal();
  const layer = useFocusInside(canClose ? dismiss : undefined);
  useHiddenBeneath();

  return (
    <SheetTextField value={sheetField}>
      <View ref={layer} role="dialog" aria-label={name} accessibilityViewIsModal aria-modal style={styles.layer}>
        {children}
      </View>
    </SheetTextField>
  );
}

const styles = StyleSheet.create({
  // On iOS the sheets of a modal screen lie beside its header, which the navigator lifts.
  layer: { ...StyleSheet.absoluteFill, zIndex: Z_INDEX.front, pointerEvents: 'box-none' },
});
