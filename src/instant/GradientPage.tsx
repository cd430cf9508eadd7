import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { AppText } from '@/ui/AppText';
import { DynamicHeaderScreen } from '@/ui/DynamicHeaderScreen';
import { FooterButtons, useFooterButtonsHeight } from '@/ui/FooterButtons';
import { SPACING, useThemeColors } from '@/ui/theme';
import { useMeasuredHeight } from '@/ui/useMeasuredHeight';

import { topOfFlow } from './flow';
import { InstantWorkoutCompactHeader } from './InstantWorkoutCompactHeader';

interface GradientPageProps {
  color: string;
  title: string;
  besideTitle?: ReactNode;
  subtitle?: string;
  /** Where it differs from the title between back and close. */
  compactHeader?: Partial<ComponentProps<typeof InstantWorkoutCompactHeader>>;
  footer?: Pick<ComponentProps<typeof FooterButtons>, 'row1' | 'row2'>;
  testID?: string;
  children: ReactNode;
}

/** A step of the flow under a large title in its own colour. */
export function GradientPage(page: GradientPageProps) {
  const { color, title, besideTitle, subtitle, compactHeader, footer, testID, children } = page;
  const { background } = useThemeColors();
  const { bottom } = useSafeAreaInsets();
  const [titleHeight, onLayoutTitle] = useMeasuredHeight();
  const { footerButtonsHeight, onLayoutFooterButtons } = useFooterButtonsHeight();
  return (
    <>
      <DynamicHeaderScreen
        {...topOfFlow()}
        type="GradientHeader"
        testID={testID}
        headerColor={color}
        fadeToColor={background}
        headerContentHeight={titleHeight}
        scrollContentStyle={{ flexGrow: 1, paddingBottom: (footer ? footerButtonsHeight : bottom) + SPACING.s16 }}
        compactHeader={<InstantWorkoutCompactHeader title={title} {...compactHeader} />}
        expandedHeader={
          <Heading title={title} besideTitle={besideTitle} subtitle={subtitle} onLayoutTitle={onLayoutTitle} />
        }
      >
        {children}
      </DynamicHeaderScreen>
      {footer && <FooterButtons {...footer} onLayout={onLayoutFooterButtons} />}
    </>
  );
}

interface HeadingProps extends Pick<GradientPageProps, 'title' | 'besideTitle' | 'subtitle'> {
  onLayoutTitle: ComponentProps<typeof View>['onLayout'];
}

const Heading = ({ title, besideTitle, subtitle, onLayoutTitle }: HeadingProps) => (
  <View style={styles.heading}>
    <View onLayout={onLayoutTitle} style={styles.titleRow}>
      <AppText type="titleLg" role="heading" textAlign="center" style={styles.title}>
        {title}
      </AppText>
      {besideTitle}
    </View>
    {subtitle && (
      <AppText type="bodySm" textAlign="center" style={styles.subtitle}>
        {subtitle}
      </AppText>
    )}
  </View>
);

const styles = StyleSheet.create({
  heading: { gap: SPACING.s4, padding: SPACING.s16, paddingTop: SPACING.s40 },
  titleRow: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  title: { flexShrink: 1 },
  subtitle: { marginHorizontal: SPACING.s32 },
});
