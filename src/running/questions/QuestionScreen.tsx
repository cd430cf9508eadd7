import type { ComponentProps, ReactNode } from 'react';

import { AppButton, type AppButtonProps } from '@/ui/AppButton';
import { AppScreen } from '@/ui/AppScreen';
import { FooterButtons, useFooterButtonsHeight } from '@/ui/FooterButtons';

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
      <FooterButtons
        row1={button && <MainButton {...button} />}
        ground={hasPicture || !(button || footer) ? null : undefined}
        {...footer}
        onLayout={onLayoutFooterButtons}
      />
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
