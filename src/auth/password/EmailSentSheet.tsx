import { type BottomSheetModal, BottomSheetView } from '@gorhom/bottom-sheet';
import type { RefObject } from 'react';
import { StyleSheet, View } from 'react-native';

import { system } from '@/platform/system';
import { logger } from '@/services/logger';
import { strings } from '@/text';
import { AppBottomSheetModal } from '@/ui/AppBottomSheetModal';
import { AppButton } from '@/ui/AppButton';
import { AppText } from '@/ui/AppText';
import { Icon } from '@/ui/Icon';
import { SPACING, useThemeColors } from '@/ui/theme';

import { forgottenPasswordTestIDs } from './testIDs';

/** Leads from the request to the mail with the link. */
export function EmailSentSheet({ ref }: { ref: RefObject<BottomSheetModal | null> }) {
  const colors = useThemeColors();
  const { bottomSheetTitle, openMailBtn } = strings.forgottenPasswordScreen;

  function openMail() {
    system.openMailInbox().catch((error: unknown) => logger.error('No mail app opened', error));
    ref.current?.dismiss();
  }

  return (
    <AppBottomSheetModal ref={ref} aria-label={bottomSheetTitle} snapPoints={['50%']} enableDynamicSizing={false}>
      <BottomSheetView style={styles.content} testID={forgottenPasswordTestIDs.sheet}>
        <AppText type="titleMd" textAlign="center" role="heading">
          {bottomSheetTitle}
        </AppText>
        <View style={[styles.tile, { backgroundColor: colors.white }]}>
          <Icon name="mail" size={48} color={colors.neptune} />
        </View>
        <AppButton onPress={openMail} trackingEvent={{ name: 'Open Mail App Pressed' }} containerStyle={styles.button}>
          {openMailBtn}
        </AppButton>
      </BottomSheetView>
    </AppBottomSheetModal>
  );
}

const styles = StyleSheet.create({
  content: { alignItems: 'center', gap: SPACING.s24, padding: SPACING.s16 },
  tile: { width: 100, height: 100, borderRadius: SPACING.s24, alignItems: 'center', justifyContent: 'center' },
  button: { alignSelf: 'stretch' },
});
