import { memo } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';

import { AppImage } from '@/ui/AppImage';
import { AppText } from '@/ui/AppText';
import { type AppLocalImage, getLocalImage } from '@/ui/localImages';
import { SPACING, type Themes, useTheme } from '@/ui/theme';

const CARD_SHAPE = 367 / 216;

interface GarminEducationCarouselItemProps {
  imageHeight: number;
  /** Covers the end of the page. */
  footerHeight: number;
  title: string;
  subTitle: string;
  phoneImageSource: (theme: Themes) => AppLocalImage;
  watchImageSource?: AppLocalImage;
  workoutOverviewCardSource?: (theme: Themes) => AppLocalImage;
}

function GarminEducationCarouselItem({
  imageHeight,
  footerHeight,
  title,
  subTitle,
  phoneImageSource,
  watchImageSource,
  workoutOverviewCardSource,
}: GarminEducationCarouselItemProps) {
  const theme = useTheme();
  const { width } = useWindowDimensions();
  const edge = 0.1 * width;
  return (
    <View style={styles.fill}>
      <View style={{ height: imageHeight, paddingTop: edge, paddingHorizontal: edge }}>
        <AppImage source={getLocalImage(phoneImageSource(theme))} contentFit="contain" style={styles.phone} />
        {workoutOverviewCardSource && (
          <AppImage
            source={getLocalImage(workoutOverviewCardSource(theme))}
            contentFit="contain"
            style={[styles.over, { top: 0.4 * imageHeight, left: 0, width, height: width / CARD_SHAPE }]}
          />
        )}
        {watchImageSource && (
          <AppImage
            source={getLocalImage(watchImageSource)}
            contentFit="contain"
            style={[styles.over, { right: 0, bottom: -SPACING.s8, width: width / 2, height: width / 2 }]}
          />
        )}
      </View>
      <ScrollView style={styles.words} contentContainerStyle={[styles.texts, { paddingBottom: footerHeight }]}>
        <AppText type="titleMd" role="heading" textAlign="center">
          {title}
        </AppText>
        <AppText type="bodySm" textAlign="center">
          {subTitle}
        </AppText>
      </ScrollView>
    </View>
  );
}

/** Swiping draws none of them again. */
export const MemoizedGarminEducationCarouselItem = memo(GarminEducationCarouselItem);

const styles = StyleSheet.create({
  fill: { flex: 1 },
  phone: { flex: 1, pointerEvents: 'none' },
  over: { position: 'absolute', pointerEvents: 'none' },
  words: { marginTop: SPACING.s40 },
  texts: { gap: SPACING.s16, paddingHorizontal: SPACING.s16 },
});
