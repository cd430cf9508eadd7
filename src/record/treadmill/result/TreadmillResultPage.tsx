import type { ReactNode, RefObject } from 'react';
import { ScrollView, type ScrollViewInstance, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { recordActivityResultScreenTestIDs } from '@/running/saving/testIDs';
import { strings } from '@/text';
import { AppScreen } from '@/ui/AppScreen';
import { AppText } from '@/ui/AppText';
import { FooterButtons, useFooterButtonsHeight } from '@/ui/FooterButtons';
import { SPACING } from '@/ui/theme';
import { useIsKeyboardVisible } from '@/ui/useIsKeyboardVisible';

interface TreadmillResultPageProps {
  footer: ReactNode;
  /** A lap's field comes to lie right above the keyboard, where the footer would cover it. */
  isEditingLap?: boolean;
  scrollRef?: RefObject<ScrollViewInstance | null>;
  children: ReactNode;
}

export function TreadmillResultPage({ footer, isEditingLap, scrollRef, children }: TreadmillResultPageProps) {
  const { top } = useSafeAreaInsets();
  const isKeyboardVisible = useIsKeyboardVisible();
  const { footerButtonsHeight, onLayoutFooterButtons } = useFooterButtonsHeight();

  return (
    <AppScreen keyboardAware scrollView>
      <AppText
        type="titleSm"
        role="heading"
        textAlign="center"
        numberOfLines={1}
        style={[styles.title, { marginTop: top + SPACING.s8 }]}
        testID={recordActivityResultScreenTestIDs.title}
      >
        {strings.recordActivity.save.title}
      </AppText>
      <ScrollView
        ref={scrollRef}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[styles.content, { paddingBottom: footerButtonsHeight + SPACING.s16 }]}
      >
        {children}
      </ScrollView>
      {!(isEditingLap && isKeyboardVisible) && (
        <FooterButtons shadow noInset={isKeyboardVisible} onLayout={onLayoutFooterButtons} row1={footer} />
      )}
    </AppScreen>
  );
}

const styles = StyleSheet.create({
  title: { flexShrink: 0, marginHorizontal: SPACING.s16, marginBottom: SPACING.s8 },
  content: { paddingHorizontal: SPACING.s16, paddingTop: SPACING.s12 },
});
