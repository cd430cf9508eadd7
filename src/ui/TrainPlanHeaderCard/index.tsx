import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';

import { AppImage, type AppImageProps } from '@/ui/AppImage';
import { AppText, type AppTextProps } from '@/ui/AppText';
import { hexWithOpacity, SPACING, useThemeColors } from '@/ui/theme';
import { useMeasuredHeight } from '@/ui/useMeasuredHeight';

import { FadeType, getOpacityWithScroll, getScaleWithScroll } from './fade';

interface TrainPlanHeaderCardProps {
  /** How far the page is scrolled. */
  scrollY: SharedValue<number>;
  /** Where the title has gone. */
  fadeEnd: number;
  planImage?: AppImageProps['source'];
  /** Shown in the middle of the picture. */
  planIcon?: ReactNode;
  title?: string;
  titleAlign?: AppTextProps['textAlign'];
  titleActionButton?: ReactNode;
  /** What the picture fades into. */
  backgroundColor?: string;
}

export const PICTURE_HEIGHT = 240;
const PICTURE_FADE = SPACING.s16;

/** A large picture over the page's title. Scrolling fades first the one, then the other; pulling down enlarges it. */
export function TrainPlanHeaderCard({
  scrollY,
  fadeEnd,
  planImage,
  planIcon,
  title,
  titleAlign = 'left',
  titleActionButton,
  backgroundColor,
}: TrainPlanHeaderCardProps) {
  const { background } = useThemeColors();
  const fill = backgroundColor ?? background;
  const [titleHeight, onLayoutTitle] = useMeasuredHeight();
  const titleStart = fadeEnd - titleHeight;
  const pictureStyle = useAnimatedStyle(() => ({
    opacity: getOpacityWithScroll(scrollY, titleStart - PICTURE_FADE, titleStart, FadeType.out),
    transform: [{ scale: getScaleWithScroll(scrollY, -PICTURE_HEIGHT, 0) }],
  }));
  const titleStyle = useAnimatedStyle(() => ({
    opacity: getOpacityWithScroll(scrollY, titleStart, fadeEnd, FadeType.out),
  }));

  return (
    <View>
      <Animated.View style={[styles.picture, pictureStyle]}>
        {planImage && <AppImage source={planImage} style={StyleSheet.absoluteFill} />}
        {planIcon}
        <LinearGradient colors={[hexWithOpacity(fill, 0), fill]} style={styles.fade} />
      </Animated.View>
      <Animated.View style={[styles.titleBlock, titleStyle]}>
        <View onLayout={onLayoutTitle} style={styles.titleRow}>
          <AppText type="titleLg" role="heading" textAlign={titleAlign} style={styles.title}>
            {title}
          </AppText>
          {titleActionButton}
        </View>
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  picture: { height: PICTURE_HEIGHT, alignItems: 'center', justifyContent: 'center' },
  fade: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 144 },
  titleBlock: { paddingHorizontal: SPACING.s16 },
  titleRow: { flexDirection: 'row', alignItems: 'center', paddingBottom: SPACING.s12 },
  title: { flex: 1 },
});
