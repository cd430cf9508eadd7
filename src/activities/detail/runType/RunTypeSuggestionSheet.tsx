import { type BottomSheetModal, BottomSheetScrollView } from '@gorhom/bottom-sheet';
import type { RefObject } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { RunType } from '@/api';
import { strings } from '@/text';
import { AppBottomSheetModal } from '@/ui/AppBottomSheetModal';
import { AppButton } from '@/ui/AppButton';
import { AppHeaderButton } from '@/ui/AppHeaderButton';
import { AppText } from '@/ui/AppText';
import { BottomSheetPickerHeader } from '@/ui/BottomSheetPickerHeader';
import { Icon } from '@/ui/Icon';
import { SPACING, useThemeColors } from '@/ui/theme';

import { RunTypeWithIcon } from './chips';

interface RunTypeSuggestionSheetProps {
  sheet: RefObject<BottomSheetModal | null>;
  current: RunType;
  predicted: RunType;
  /** Both come after the sheet has begun to close. */
  onConfirm: () => void;
  onChange: () => void;
}

/** Asks whether the server guessed the kind of run right. */
export function RunTypeSuggestionSheet({
  sheet,
  current,
  predicted,
  onConfirm,
  onChange,
}: RunTypeSuggestionSheetProps) {
  const { shuttleGrey, codBlack } = useThemeColors();
  const insets = useSafeAreaInsets();
  const { wasThisARunType, runTypeClassificationDescription, confirm, changeRunType } = strings.activitySummary;
  const title = wasThisARunType(predicted);
  const close = (then?: () => void) => {
    sheet.current?.dismiss();
    then?.();
  };

  return (
    <AppBottomSheetModal ref={sheet} aria-label={title} topInset={insets.top}>
      <BottomSheetScrollView contentContainerStyle={{ paddingBottom: insets.bottom + SPACING.s16 }}>
        <BottomSheetPickerHeader
          bottomSheetRef={sheet}
          title={title}
          titleTextProps={{ type: 'titleLg' }}
          customCancelButton={<View />}
          customDoneButton={<AppHeaderButton type="close" iconSize={SPACING.s20} onPress={() => close()} />}
        />
        <View style={styles.body}>
          <AppText color={shuttleGrey.text} textAlign="center">
            {runTypeClassificationDescription}
          </AppText>
          <View style={styles.change}>
            <RunTypeWithIcon runType={current} />
            <Icon name="arrowRight" color={codBlack} />
            <RunTypeWithIcon runType={predicted} />
          </View>
          <AppButton onPress={() => close(onConfirm)}>{confirm}</AppButton>
          <AppButton type="text" onPress={() => close(onChange)}>
            {changeRunType}
          </AppButton>
        </View>
      </BottomSheetScrollView>
    </AppBottomSheetModal>
  );
}

const styles = StyleSheet.create({
  body: { gap: SPACING.s12, paddingHorizontal: SPACING.s16 },
  change: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: SPACING.s16,
    marginVertical: SPACING.s20,
  },
});
