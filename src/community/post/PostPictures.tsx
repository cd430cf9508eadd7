import { Animated, StyleSheet, useWindowDimensions, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';

import type { CommunityImageFragment } from '@/api';
import { useSwipedPages } from '@/ui/Carousel/useSwipedPages';
import { NATIVELY } from '@/ui/motion/light';
import { OUT_OF_REACH } from '@/ui/outOfReach';
import { PageDots } from '@/ui/PageDots';
import { SPACING, useThemeColors } from '@/ui/theme';

import { ContentImage, IMAGE_CAROUSEL_GAP, POST_PREVIEW_PADDING } from '../images/ContentImage';

interface PostPicturesProps {
  images: readonly CommunityImageFragment[];
  /** Told which of them was pressed. */
  onPress?: (index: number) => void;
}

const glide = (position: Animated.Value, toValue: number) =>
  Animated.spring(position, { toValue, stiffness: 260, damping: 32, overshootClamping: true, ...NATIVELY });

/** The pictures of a post side by side, swiped one at a time. */
export function PostPictures({ images, onPress }: PostPicturesProps) {
  const { shuttleGrey } = useThemeColors();
  const width = useWindowDimensions().width - 2 * POST_PREVIEW_PADDING;
  const step = width + IMAGE_CAROUSEL_GAP;
  const { current, position, swipe } = useSwipedPages({ last: images.length - 1, width: step, index: 0, glide });
  const translateX = position.interpolate({ inputRange: [0, 1], outputRange: [0, -step] });

  return (
    <View style={styles.frame}>
      <GestureDetector gesture={swipe}>
        <Animated.View style={[styles.row, { transform: [{ translateX }] }]}>
          {images.map((image, index) => (
            <View key={image.s3Key ?? index} {...(index !== current && OUT_OF_REACH)} style={{ width }}>
              {index <= current + 1 && <ContentImage image={image} onPress={onPress && (() => onPress(index))} />}
            </View>
          ))}
        </Animated.View>
      </GestureDetector>
      <PageDots
        count={images.length}
        pageWidth={1}
        offset={position}
        size={SPACING.s4}
        color={shuttleGrey.text}
        style={styles.dots}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { gap: SPACING.s6, overflow: 'hidden' },
  row: { flexDirection: 'row', alignItems: 'center', gap: IMAGE_CAROUSEL_GAP },
  dots: { gap: SPACING.s8, paddingVertical: SPACING.s2 },
});
