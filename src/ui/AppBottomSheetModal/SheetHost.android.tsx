import { BottomSheetModalProvider } from '@gorhom/bottom-sheet';
import { createContext, type Dispatch, type ReactNode, type SetStateAction, use, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

const SheetCount = createContext<Dispatch<SetStateAction<number>> | undefined>(undefined);

/** Lets what is inside open bottom sheets. */
export function SheetHost({ children }: { children?: ReactNode }) {
  const [openSheets, setOpenSheets] = useState(0);
  return (
    <SheetCount value={setOpenSheets}>
      <BottomSheetModalProvider>
        <View style={styles.fill} importantForAccessibility={openSheets > 0 ? 'no-hide-descendants' : 'auto'}>
          {children}
        </View>
      </BottomSheetModalProvider>
    </SheetCount>
  );
}

/** For an open sheet. Android has no modal views: its screen reader would go on through the screen beneath. */
export function useHiddenBeneath(): void {
  const setOpenSheets = use(SheetCount);
  useEffect(() => {
    setOpenSheets?.((count) => count + 1);
    return () => setOpenSheets?.((count) => count - 1);
  }, [setOpenSheets]);
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
