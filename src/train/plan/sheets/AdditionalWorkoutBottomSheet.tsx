import { BottomSheetScrollView } from '@gorhom/bottom-sheet';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { supportChat } from '@/platform/supportChat';
import { strings } from '@/text';
import { AppButton } from '@/ui/AppButton';
import { AppText } from '@/ui/AppText';
import { Bullets } from '@/ui/Bullets';
import { FooterButtons, useFooterButtonsHeight } from '@/ui/FooterButtons';
import { type SheetRef, TallSheet } from '@/ui/TallSheet';
import { SPACING, useThemeColors } from '@/ui/theme';

interface AdditionalWorkoutBottomSheetProps {
  bottomSheetModalRef: SheetRef;
  onPressGetStarted: () => void;
  title: string;
  subtitle: string;
  bullets?: readonly string[];
  icon: ReactNode;
  /** The help centre's article about this kind of workout. */
  intercomArticleId: string;
}

export const additionalWorkoutBottomSheetTestIDs = { getStarted: 'additional-workout-bottom-sheet-get-started' };

/** Introduces strength, mobility or pilates before the runner sets it up. */
export function AdditionalWorkoutBottomSheet({
  bottomSheetModalRef,
  onPressGetStarted,
  title,
  subtitle,
  bullets,
  icon,
  intercomArticleId,
}: AdditionalWorkoutBottomSheetProps) {
  const { bottom } = useSafeAreaInsets();
  const { whiteBackground } = useThemeColors();
  const { footerButtonsHeight, onLayoutFooterButtons } = useFooterButtonsHeight();
  const { getStartedBtn, learnMoreBtn } = strings.planEditOverview.additionalWorkouts;

  const getStarted = () => {
    bottomSheetModalRef.current?.close();
    onPressGetStarted();
  };

  const footer = (
    <FooterButtons
      shadow
      ground={whiteBackground}
      style={styles.footer}
      onLayout={onLayoutFooterButtons}
      row1={
        <AppButton
          testID={additionalWorkoutBottomSheetTestIDs.getStarted}
          onPress={getStarted}
          trackingEvent={{ name: `${title} Get Started Pressed` }}
        >
          {getStartedBtn}
        </AppButton>
      }
      row2={
        <AppButton
          type="secondary"
          onPress={() => void supportChat.openArticle(intercomArticleId)}
          trackingEvent={{ name: `${title} Learn More Pressed` }}
        >
          {learnMoreBtn}
        </AppButton>
      }
    />
  );

  return (
    <TallSheet sheet={bottomSheetModalRef} name={title} footer={footer}>
      <BottomSheetScrollView
        contentContainerStyle={[styles.content, { paddingBottom: bottom + footerButtonsHeight + SPACING.s32 }]}
      >
        <View style={styles.picture}>{icon}</View>
        <AppText type="titleLg" role="heading" textAlign="center">
          {title}
        </AppText>
        <AppText type="bodySm">{subtitle}</AppText>
        {bullets && <Bullets type="bodySm" texts={bullets} />}
      </BottomSheetScrollView>
    </TallSheet>
  );
}

const styles = StyleSheet.create({
  // The sheet itself pins it.
  footer: { position: 'relative' },
  content: { gap: SPACING.s16, padding: SPACING.s16 },
  picture: { height: 175, alignItems: 'center', justifyContent: 'center' },
});
