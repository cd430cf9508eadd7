import { StyleSheet, View } from 'react-native';

import { spoken } from '@/text/spoken';
import { AppIconButton } from '@/ui/AppIconButton';
import { AppImage } from '@/ui/AppImage';
import { Icon } from '@/ui/Icon';
import { LoadingDots } from '@/ui/LoadingDots';
import { COLORS_V2, hexWithOpacity, HIT_SLOP, SPACING } from '@/ui/theme';

import type { ContentImageDraft } from './contentForm';

const MAX_HEIGHT = 160;

interface CreateContentImageProps {
  image: ContentImageDraft;
  onRemove: () => void;
}

/** An attached picture: dimmed until it is uploaded, and only then to be taken out again. */
export function CreateContentImage({ image: { path, status, dimensions }, onRemove }: CreateContentImageProps) {
  const aspectRatio = dimensions.width / dimensions.height;
  return (
    <View style={[styles.box, { aspectRatio, maxWidth: MAX_HEIGHT * aspectRatio, maxHeight: MAX_HEIGHT }]}>
      <AppImage source={{ uri: path }} contentFit="contain" style={StyleSheet.absoluteFill} />
      {status === 'uploading' ? (
        <View style={[StyleSheet.absoluteFill, styles.cover]}>
          <LoadingDots />
        </View>
      ) : (
        <View style={styles.remove}>
          <AppIconButton
            type="darkOverlay"
            size="xs"
            round
            iconSize={SPACING.s12}
            icon={<Icon name="close" />}
            accessibilityLabel={spoken.removePicture}
            hitSlop={HIT_SLOP.s12}
            onPress={onRemove}
          />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    width: '100%',
    // Even a panorama, or a screenshot of a whole page, has room for its button.
    minWidth: SPACING.s40,
    minHeight: SPACING.s40,
    borderRadius: SPACING.s12,
    overflow: 'hidden',
  },
  cover: {
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: hexWithOpacity(COLORS_V2.primary.newGrey, 0.7),
  },
  remove: { position: 'absolute', top: SPACING.s8, right: SPACING.s8 },
});
