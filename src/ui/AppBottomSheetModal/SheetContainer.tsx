import { useBottomSheetModal } from '@gorhom/bottom-sheet';
import { type PropsWithChildren, useEffect } from 'react';
import { BackHandler, StyleSheet, View } from 'react-native';

import { SheetTextField } from '@/ui/AppTextInput/PlatformField';

import { sheetField } from './sheetField';
import { useFocusInside } from './useFocusInside';

/** Around an open sheet: keeps screen readers and the keyboard's focus in it. */
export function SheetContainer({ children }: PropsWithChildren) {
  const { dismiss } = useBottomSheetModal();
  useEffect(() => {
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => dismiss());
    return () => subscription.remove();
  }, [dismiss]);
  return <Layer onEscape={dismiss}>{children}</Layer>;
}

/** Of a sheet that only its own buttons close. */
export function LockedSheetContainer({ children }: PropsWithChildren) {
  return <Layer>{children}</Layer>;
}

function Layer({ onEscape, children }: PropsWithChildren<{ onEscape?: () => void }>) {
  const layer = useFocusInside(onEscape);
  return (
    <SheetTextField value={sheetField}>
      <View ref={layer} role="dialog" accessibilityViewIsModal aria-modal style={styles.layer}>
        {children}
      </View>
    </SheetTextField>
  );
}

const styles = StyleSheet.create({ layer: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none' } });
