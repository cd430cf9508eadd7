import { StyleSheet, View } from 'react-native';

import { strings } from '@/text';
import { AppAlertModalV2, AppAlertType } from '@/ui/AppAlertModalV2';
import { AppText, TEXT_TYPES } from '@/ui/AppText';
import { SPACING, useThemeColors } from '@/ui/theme';

interface HillWorkoutAlertModalProps {
  showFirstHillModal: boolean;
  handleDismissFirstHillModal(): void;
  onModalHide?(): void;
  testID?: string;
}

/** Explains, once, that the runner has to tell the app when they stand at the foot of the hill. */
export function HillWorkoutAlertModal({
  showFirstHillModal,
  handleDismissFirstHillModal,
  ...alertProps
}: HillWorkoutAlertModalProps) {
  const { burntSienna } = useThemeColors();
  const { title, body, bullets } = strings.recordActivity.firstHillWorkout;
  const [why, before, button, after] = body;
  return (
    <AppAlertModalV2
      {...alertProps}
      isOpen={showFirstHillModal}
      type={AppAlertType.INFO}
      title={title}
      hideCloseBtn
      confirmBtn={{ text: strings.recordActivity.inputBtn, onPress: handleDismissFirstHillModal }}
    >
      <AppText style={styles.paragraph}>{why?.trimEnd()}</AppText>
      <AppText>
        {before}
        <AppText type="bodySmBold" maxFontSizeMultiplier={TEXT_TYPES.bodySm.maxFontSizeMultiplier} color={burntSienna}>
          {button}
        </AppText>
        {after}
      </AppText>
      {bullets.map((bullet) => (
        <View key={bullet} style={styles.bullet}>
          <AppText aria-hidden>•</AppText>
          <AppText style={styles.shrinks}>{bullet}</AppText>
        </View>
      ))}
    </AppAlertModalV2>
  );
}

const styles = StyleSheet.create({
  paragraph: { marginBottom: SPACING.s20 },
  bullet: { flexDirection: 'row', gap: SPACING.s8, marginTop: SPACING.s4, marginLeft: SPACING.s8 },
  shrinks: { flexShrink: 1 },
});
