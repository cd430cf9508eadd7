import type { BottomSheetModal } from '@gorhom/bottom-sheet';
import type { ReactNode, RefObject } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { strings } from '@/text';
import { AppButton, type AppButtonProps } from '@/ui/AppButton';
import { AppText, type AppTextProps } from '@/ui/AppText';
import { LoadingDots } from '@/ui/LoadingDots';
import { SPACING, useThemeColors } from '@/ui/theme';

interface BottomSheetPickerHeaderProps {
  bottomSheetRef: RefObject<Pick<BottomSheetModal, 'close'> | null>;
  title?: string;
  titleTextProps?: AppTextProps;
  /** Without it there is no done button. */
  onDone?: () => void;
  doneButtonText?: string;
  doneButtonProps?: AppButtonProps;
  /** The choice is being saved. */
  isLoading?: boolean;
  customDoneButton?: ReactNode;
  cancelButtonText?: string;
  cancelButtonProps?: AppButtonProps;
  customCancelButton?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

export const bottomSheetPickerHeaderTestIDs = {
  done: 'bottom-sheet-picker-header-done',
  cancel: 'bottom-sheet-picker-header-cancel',
};

/** The bar of a picker's sheet: cancel, title, done. */
export function BottomSheetPickerHeader({
  bottomSheetRef,
  title = '',
  titleTextProps,
  onDone,
  doneButtonText = strings.createManualActivity.activityDetailsScreen.done,
  doneButtonProps,
  isLoading = false,
  customDoneButton,
  cancelButtonText = strings.createManualActivity.activityDetailsScreen.cancel,
  cancelButtonProps,
  customCancelButton,
  style,
}: BottomSheetPickerHeaderProps) {
  const { burntSienna } = useThemeColors();
  const textStyle = { color: burntSienna };
  return (
    <View style={[styles.bar, style]}>
      <View style={styles.start}>
        {customCancelButton ?? (
          <AppButton
            type="text"
            textStyle={textStyle}
            testID={bottomSheetPickerHeaderTestIDs.cancel}
            onPress={() => bottomSheetRef.current?.close()}
            {...cancelButtonProps}
          >
            {cancelButtonText}
          </AppButton>
        )}
      </View>
      <AppText
        type="titleMd"
        role="heading"
        textAlign="center"
        {...titleTextProps}
        style={[styles.title, titleTextProps?.style]}
      >
        {title}
      </AppText>
      <View style={styles.end}>
        {customDoneButton ??
          (onDone &&
            (isLoading ? (
              <LoadingDots />
            ) : (
              <AppButton
                type="text"
                textStyle={textStyle}
                testID={bottomSheetPickerHeaderTestIDs.done}
                onPress={onDone}
                {...doneButtonProps}
              >
                {doneButtonText}
              </AppButton>
            )))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    marginHorizontal: SPACING.s16,
    marginVertical: SPACING.s20,
  },
  start: { minWidth: '20%', alignItems: 'flex-start' },
  title: { flex: 1 },
  end: { minWidth: '20%', alignItems: 'flex-end' },
});
