import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { community } from '@/text/table/community';
import { AppAlertModalAlignment, AppAlertModalV2 } from '@/ui/AppAlertModalV2';
import { AppButton } from '@/ui/AppButton';
import { COLORS_V2, SPACING } from '@/ui/theme';

interface AppBottomModalWithCancelButtonProps {
  isOpen: boolean;
  onClose: () => void;
  /** Runs each time it has finished hiding. */
  onModalHide?: () => void;
  /** Neither a touch beside it nor a notification closes it. */
  staysOpen?: boolean;
  /** What a screen reader calls it. */
  label?: string;
  children: ReactNode;
}

/** Choices at the bottom of the screen, with a way out below them. */
export function AppBottomModalWithCancelButton({
  isOpen,
  onClose,
  onModalHide,
  staysOpen,
  label,
  children,
}: AppBottomModalWithCancelButtonProps) {
  return (
    <AppAlertModalV2
      isOpen={isOpen}
      onClose={onClose}
      onModalHide={onModalHide}
      staysOpen={staysOpen}
      label={label}
      alignment={AppAlertModalAlignment.BOTTOM}
      hideCloseBtn
      closesOnBack
      backgroundColorOverride={COLORS_V2.primary.transparent}
    >
      <View style={styles.choices}>{children}</View>
      <AppButton type="secondary" size="large" onPress={onClose} style={styles.cancel}>
        {community.createPost.cancel}
      </AppButton>
    </AppAlertModalV2>
  );
}

const styles = StyleSheet.create({
  choices: { marginBottom: SPACING.s8 },
  cancel: { height: SPACING.s56 },
});
