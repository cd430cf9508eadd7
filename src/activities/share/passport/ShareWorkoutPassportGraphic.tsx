import { StyleSheet, View } from 'react-native';

import { AppImage } from '@/ui/AppImage';
import { PremiumGradient } from '@/ui/PremiumGradient';
import { SPACING, Themes } from '@/ui/theme';

import { BACKGROUND_FILLS } from '../card/ShareWorkoutCardBackgroundImage';
import { ShareWorkoutRoutePlot } from '../card/ShareWorkoutRoutePlot';
import { BackgroundId } from '../vocabulary';
import { ShareWorkoutPassportMap, type ShareWorkoutPassportMapProps } from './ShareWorkoutPassportMap';

interface ShareWorkoutPassportGraphicProps extends ShareWorkoutPassportMapProps {
  backgroundId: BackgroundId;
  selectedImage?: string;
}

const MAP_PADDING = { top: SPACING.s16, right: SPACING.s16, bottom: SPACING.s44, left: SPACING.s16 };

/** The passport's picture: the runner's photo, the map, or the route on a colour. */
export function ShareWorkoutPassportGraphic({ backgroundId, selectedImage, ...map }: ShareWorkoutPassportGraphicProps) {
  switch (backgroundId) {
    case BackgroundId.GALLERY:
    case BackgroundId.CAMERA:
      return selectedImage ? <AppImage source={{ uri: selectedImage }} style={StyleSheet.absoluteFill} /> : null;
    case BackgroundId.MAP:
      return <ShareWorkoutPassportMap {...map} mapEdgePadding={MAP_PADDING} />;
    default: {
      const fill = BACKGROUND_FILLS[backgroundId];
      return (
        <>
          {fill ? (
            <View style={[StyleSheet.absoluteFill, { backgroundColor: fill }]} />
          ) : (
            <PremiumGradient themeOverride={backgroundId === BackgroundId.GRADIENT_DARK ? Themes.dark : Themes.light} />
          )}
          <ShareWorkoutRoutePlot routeSVG={map.shareData.routeSVG} style={styles.plot} />
        </>
      );
    }
  }
}

const styles = StyleSheet.create({ plot: { padding: SPACING.s16 } });
