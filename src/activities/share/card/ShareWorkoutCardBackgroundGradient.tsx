import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { COLORS_V2, hexWithOpacity, SPACING } from '@/ui/theme';

interface ShareWorkoutCardBackgroundGradientProps {
  /** Darkens a picture behind something with much detail. */
  showBackgroundOverlay: boolean;
  /** Darkens a picture behind the header and the footer only. */
  showHeaderFooterGradient: boolean;
  /** Of a tall card. */
  extraHeaderFooterPadding: number;
}

type Stop = [opacity: number, at: number];
const TOP: Stop[] = [
  [0.4, 0],
  [0.15, 0.35],
  [0, 1],
];
const TALL_TOP: Stop[] = [
  [0.5, 0],
  [0.4, 0.2],
  [0.15, 0.6],
  [0, 1],
];
const mirrored = (stops: Stop[]) => stops.map(([opacity, at]): Stop => [opacity, 1 - at]).reverse();

export function ShareWorkoutCardBackgroundGradient({
  showBackgroundOverlay,
  showHeaderFooterGradient,
  extraHeaderFooterPadding,
}: ShareWorkoutCardBackgroundGradientProps) {
  const { width } = useWindowDimensions();
  const height = width / 2 + extraHeaderFooterPadding;
  const top = extraHeaderFooterPadding > 0 ? TALL_TOP : TOP;
  return (
    <>
      {showHeaderFooterGradient && (
        <>
          <Fade stops={top} style={[styles.fade, { top: 0, height }]} />
          <Fade stops={mirrored(top)} style={[styles.fade, { bottom: 0, height }]} />
        </>
      )}
      {showBackgroundOverlay && <View style={[StyleSheet.absoluteFill, styles.overlay]} />}
    </>
  );
}

function Fade({ stops, style }: { stops: Stop[]; style: object }) {
  const [first, second, ...rest] = stops.map(([opacity]) => hexWithOpacity(COLORS_V2.primary.darkOverlay, opacity));
  const [start, next, ...others] = stops.map(([, at]) => at);
  return <LinearGradient colors={[first!, second!, ...rest]} locations={[start!, next!, ...others]} style={style} />;
}

const styles = StyleSheet.create({
  fade: { position: 'absolute', left: -SPACING.s16, right: -SPACING.s16 },
  overlay: { backgroundColor: hexWithOpacity(COLORS_V2.primary.codBlack, 0.7) },
});
