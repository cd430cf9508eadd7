import {
  BottomSheetFooter,
  type BottomSheetFooterProps,
  type BottomSheetModal,
  type BottomSheetModalProps,
} from '@gorhom/bottom-sheet';
import type { ReactNode, RefObject } from 'react';
import { StyleSheet, View } from 'react-native';

import { AppBottomSheetModal } from '../AppBottomSheetModal';
import { AppHeaderButton } from '../AppHeaderButton';
import { SPACING } from '../theme';

export type SheetRef = RefObject<BottomSheetModal | null>;

interface TallSheetProps extends Pick<
  BottomSheetModalProps,
  'snapPoints' | 'keyboardBehavior' | 'keyboardBlurBehavior'
> {
  sheet: SheetRef;
  /** What a screen reader calls the sheet. */
  name: string;
  /** Stays at the bottom edge while the content scrolls. */
  footer?: ReactNode;
  children: ReactNode;
}

/** A sheet that takes nearly the whole screen, with a close button in place of a handle. */
export function TallSheet({ sheet, name, snapPoints = SNAP_POINTS, footer, children, ...keyboard }: TallSheetProps) {
  return (
    <AppBottomSheetModal
      {...keyboard}
      ref={sheet}
      aria-label={name}
      snapPoints={snapPoints}
      enableDynamicSizing={false}
      footerComponent={
        footer
          ? (place: BottomSheetFooterProps) => <BottomSheetFooter {...place}>{footer}</BottomSheetFooter>
          : undefined
      }
      handleComponent={() => (
        <View style={styles.top}>
          <AppHeaderButton type="close" onPress={() => sheet.current?.close()} />
        </View>
      )}
    >
      {children}
    </AppBottomSheetModal>
  );
}

const SNAP_POINTS = ['90%'];

const styles = StyleSheet.create({
  top: { alignItems: 'flex-end', paddingTop: SPACING.s12, paddingHorizontal: SPACING.s12 },
});
