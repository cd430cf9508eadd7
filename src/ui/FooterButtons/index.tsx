import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { type LayoutChangeEvent, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { AppText } from '@/ui/AppText';
import { SkiaShadow } from '@/ui/SkiaShadow';
import { hexWithOpacity, SPACING, useThemeColors } from '@/ui/theme';
import { useMeasuredHeight } from '@/ui/useMeasuredHeight';

interface FooterButtonsProps {
  /** As a rule one button each. */
  row1?: ReactNode;
  row2?: ReactNode;
  /** A short note above the rows. */
  label?: string;
  labelStyle?: StyleProp<TextStyle>;
  labelNode?: ReactNode;
  shadow?: boolean;
  noInset?: boolean;
  /** The page's colour, where it isn't the usual one; `null` lets a picture go on behind the buttons. */
  ground?: string | null;
  onLayout?: (event: LayoutChangeEvent) => void;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** The room that a row's shadow adds on every side. */
const SHADOW_ROOM = SPACING.s8;

/** Pins a screen's main actions to the bottom edge, over the content, which fades out behind them. */
export function FooterButtons({
  row1,
  row2,
  label,
  labelStyle,
  labelNode,
  shadow,
  noInset,
  ground,
  onLayout,
  style,
  testID,
}: FooterButtonsProps) {
  const { background } = useThemeColors();
  const { bottom } = useSafeAreaInsets();
  const shadowRoom = shadow ? SHADOW_ROOM : 0;
  const bottomRoom = noInset ? 0 : (bottom || SPACING.s16) - shadowRoom;
  return (
    <View
      testID={testID}
      onLayout={onLayout}
      style={[styles.footer, { paddingHorizontal: SPACING.s16 - shadowRoom, paddingBottom: bottomRoom }, style]}
    >
      {ground !== null && <Ground color={ground ?? background} />}
      {labelNode && <View style={styles.note}>{labelNode}</View>}
      {label && (
        <AppText type="bodySm" textAlign="center" style={[styles.note, labelStyle]}>
          {label}
        </AppText>
      )}
      {shadow ? <ShadowedRow>{row1}</ShadowedRow> : row1}
      {shadow ? <ShadowedRow>{row2}</ShadowedRow> : row2 && <View style={row1 ? styles.secondRow : null}>{row2}</View>}
    </View>
  );
}

/** Of the content nothing is seen or touched around the buttons. It is gone before them, so that no line is cut in half. */
const Ground = ({ color }: { color: string }) => (
  <View style={styles.ground}>
    <LinearGradient colors={[hexWithOpacity(color, 0), color]} locations={[0, 0.75]} style={styles.fade} />
    <View style={[styles.fill, { backgroundColor: color }]} />
  </View>
);

function ShadowedRow({ children }: { children: ReactNode }) {
  if (!children) return null;
  return (
    <SkiaShadow type="footer" canvasRadius={SPACING.s12}>
      {children}
    </SkiaShadow>
  );
}

/** The footer's height, so that the last item of the content can be scrolled clear of it. */
export function useFooterButtonsHeight() {
  const [footerButtonsHeight, onLayoutFooterButtons] = useMeasuredHeight();
  return { footerButtonsHeight, onLayoutFooterButtons };
}

const styles = StyleSheet.create({
  footer: { position: 'absolute', bottom: 0, left: 0, right: 0, paddingTop: SPACING.s12, pointerEvents: 'box-none' },
  ground: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none' },
  fade: { height: SPACING.s24, marginTop: -SPACING.s12, pointerEvents: 'none' },
  fill: { flex: 1 },
  note: { marginBottom: SPACING.s8 },
  secondRow: { marginTop: SPACING.s12 },
});
