import { type BottomSheetModal, BottomSheetScrollView } from '@gorhom/bottom-sheet';
import type { RefObject } from 'react';
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { AppBottomSheetModal } from '@/ui/AppBottomSheetModal';
import { AppButton } from '@/ui/AppButton';
import { AppText } from '@/ui/AppText';
import { SPACING } from '@/ui/theme';

interface BasicTextBottomSheetProps {
  /** Present the sheet through it; it closes itself. */
  bottomSheetModalRef: RefObject<BottomSheetModal | null>;
  title: string;
  text: string;
  /** Without it there is no button. */
  dismissText?: string;
}

/** Explains something in a few sentences. */
export function BasicTextBottomSheet({ bottomSheetModalRef, title, text, dismissText }: BasicTextBottomSheetProps) {
  const insets = useSafeAreaInsets();
  return (
    <AppBottomSheetModal ref={bottomSheetModalRef} aria-label={title} topInset={insets.top}>
      <BottomSheetScrollView contentContainerStyle={[styles.content, { paddingBottom: insets.bottom + SPACING.s16 }]}>
        <AppText type="titleLg" role="heading" style={styles.title}>
          {title}
        </AppText>
        <AppText type="bodySm">{text}</AppText>
        {!!dismissText && (
          <AppButton type="action" onPress={() => bottomSheetModalRef.current?.close()} containerStyle={styles.button}>
            {dismissText}
          </AppButton>
        )}
      </BottomSheetScrollView>
    </AppBottomSheetModal>
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: SPACING.s16 },
  title: { marginBottom: SPACING.s8 },
  button: { marginTop: SPACING.s24 },
});
