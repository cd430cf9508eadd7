import { LinearGradient } from 'expo-linear-gradient';
import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { AppButton, type AppButtonProps } from '@/ui/AppButton';
import { AppScreen } from '@/ui/AppScreen';
import { FooterButtons, useFooterButtonsHeight } from '@/ui/FooterButtons';
import { hexWithOpacity, SPACING, useThemeColors } from '@/ui/theme';

import { onboardingButtonTestIDs } from './testIDs';

interface QuestionScreenProps extends Omit<ComponentProps<typeof AppScreen>, 'children'> {
  /** The main button, as a rule "Continue". */
  button?: Omit<AppButtonProps, 'children'> & { text: string };
  /** What else the footer has: a second row, a note, a shadow. */
  footer?: ComponentProps<typeof FooterButtons>;
  /** The body is a picture, which goes on behind the buttons. */
  hasPicture?: boolean;
  /** The question's body, which keeps this much free at its end. */
  children: (footerButtonsHeight: number) => ReactNode;
}

/** A question's body with its buttons pinned over it. */
export function QuestionScreen({ button, footer, hasPicture, children, ...screen }: QuestionScreenProps) {
  const { footerButtonsHeight, onLayoutFooterButtons } = useFooterButtonsHeight();
  return (
    <AppScreen {...screen}>
      {children(footerButtonsHeight)}
      {(button || footer) && !hasPicture && <FooterGround height={footerButtonsHeight} />}
      <FooterButtons row1={button && <MainButton {...button} />} {...footer} onLayout={onLayoutFooterButtons} />
    </AppScreen>
  );
}

function MainButton({ text, ...button }: NonNullable<QuestionScreenProps['button']>) {
  return (
    <AppButton testID={onboardingButtonTestIDs.button.continue} {...button}>
      {text}
    </AppButton>
  );
}

/** The answers fade out above the buttons, so that none is seen or touched around them. */
function FooterGround({ height }: { height: number }) {
  const { background } = useThemeColors();
  return (
    <View style={[styles.ground, { height }]}>
      <LinearGradient colors={[hexWithOpacity(background, 0), background]} style={styles.fade} />
      <View style={{ flex: 1, backgroundColor: background }} />
    </View>
  );
}

const styles = StyleSheet.create({
  ground: { position: 'absolute', bottom: 0, left: 0, right: 0 },
  fade: { height: SPACING.s12 },
});
