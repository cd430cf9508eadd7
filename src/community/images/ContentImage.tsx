import { type ComponentProps, useState } from 'react';
import { PixelRatio, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { CommunityImageFragment } from '@/api';
import { spoken } from '@/text/spoken';
import { AppImage } from '@/ui/AppImage';
import { AppTouchable } from '@/ui/AppTouchable';
import { SPACING } from '@/ui/theme';

/** The inner margin of a post's card. */
export const POST_PREVIEW_PADDING = SPACING.s16;
/** Between the pictures of one post. */
export const IMAGE_CAROUSEL_GAP = SPACING.s8;

interface ContentImageProps extends Omit<ComponentProps<typeof AppImage>, 'source' | 'style'> {
  image: CommunityImageFragment;
  borderRadius?: number;
  onPress?: () => void;
  /** May be as high as the screen allows. */
  isFullSize?: boolean;
}

/** As sharp as the screen can show, and no larger. */
function getImageSource({ variants }: CommunityImageFragment): string | undefined {
  const density = PixelRatio.get();
  const fitting = density >= 3 ? variants?.THREE_X : density >= 2 ? variants?.TWO_X : variants?.ORIGINAL;
  return fitting ?? variants?.ORIGINAL ?? undefined;
}

/** A picture of a post or comment: whole, as wide as its place allows, and on a card never higher than a square. */
export function ContentImage({
  image,
  borderRadius = SPACING.s8,
  onLoad,
  onPress,
  isFullSize,
  ...imageProps
}: ContentImageProps) {
  const { width: windowWidth, height: windowHeight } = useWindowDimensions();
  const insets = useSafeAreaInsets();
  const { s3Key, dimensions } = image;
  const [measured, setMeasured] = useState({ s3Key, ratio: 1 });
  // A list gives its rows to other pictures.
  const measuredRatio = measured.s3Key === s3Key ? measured.ratio : 1;
  const aspectRatio = dimensions?.width && dimensions.height ? dimensions.width / dimensions.height : measuredRatio;
  const mostHeight = isFullSize
    ? windowHeight - SPACING.s64 - insets.top - insets.bottom
    : windowWidth - 2 * POST_PREVIEW_PADDING;
  // Phones take the height from the full width, before that is limited.
  const box = { aspectRatio, maxWidth: mostHeight * aspectRatio, maxHeight: mostHeight, borderRadius };
  const uri = getImageSource(image);

  const picture = (
    <AppImage
      alt={onPress ? '' : spoken.picture}
      contentFit="contain"
      recyclingKey={uri}
      {...imageProps}
      source={uri ? { uri } : null}
      style={styles.picture}
      onLoad={(event) => {
        const { width, height } = event.source;
        if (!dimensions?.width && width && height) setMeasured({ s3Key, ratio: width / height });
        onLoad?.(event);
      }}
    />
  );
  return (
    <View style={[styles.box, box]}>
      {onPress ? (
        <AppTouchable aria-label={spoken.picture} onPress={onPress} style={styles.area}>
          {picture}
        </AppTouchable>
      ) : (
        picture
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { width: '100%', alignSelf: 'center', overflow: 'hidden' },
  area: { flex: 1 },
  picture: { flex: 1 },
});
