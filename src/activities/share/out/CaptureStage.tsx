import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { isAndroid } from '@/platform/device';
import { StillPictureContext, type StillPictureProps } from '@/ui/AppImage';
import { CapturableImage } from '@/ui/AppImage/CapturableImage';
import { OUT_OF_REACH } from '@/ui/outOfReach';

import { ShareWorkoutBackgroundMapImage } from '../card/ShareWorkoutBackgroundMapImage';
import { isDense, ShareWorkoutCard } from '../card/ShareWorkoutCard';
import { AVAILABLE_CARD_DIMENSIONS, type ShareToRouteParams } from '../vocabulary';
import type { useCardCapture } from './useCardCapture';

const drawCapturable = (picture: StillPictureProps) => <CapturableImage {...picture} />;

interface CaptureStageProps extends ShareToRouteParams {
  capture: ReturnType<typeof useCardCapture>;
}

/**
 * The cards that are photographed, one for each ratio. They lie on top of each other behind the screen's own content:
 * phones draw no map that lies outside the window.
 */
export function CaptureStage({ capture, shareData, selectedDataVisualId, ...card }: CaptureStageProps) {
  const { width } = useWindowDimensions();
  const { phase, mapImages, viewRef, onMapLoaded } = capture;
  if (phase === 'ready') return null;
  return (
    <View {...OUT_OF_REACH} style={[StyleSheet.absoluteFill, styles.stage]}>
      {AVAILABLE_CARD_DIMENSIONS.map(([across, down], index) => (
        <View
          key={`${phase}${index}`}
          ref={viewRef(index)}
          collapsable={false}
          style={[styles.card, { width, height: Math.round((width * down) / across) }]}
        >
          {phase === 'maps' ? (
            <ShareWorkoutBackgroundMapImage
              routeCoordinates={shareData.routeCoordinates}
              width={width}
              dataVisualId={selectedDataVisualId}
              themeOverride={card.themeOverride}
              hideMapLabels={isDense(selectedDataVisualId)}
              onMapLoaded={() => onMapLoaded(index)}
            />
          ) : (
            <StillPictureContext value={isAndroid() ? drawCapturable : undefined}>
              <ShareWorkoutCard
                shareData={shareData}
                dataVisualId={selectedDataVisualId}
                backgroundId={card.selectedBackgroundId}
                selectedImage={card.selectedImage}
                additionalElements={card.selectedAdditionalElements}
                selectedPbs={card.selectedPbs}
                themeOverride={card.themeOverride}
                cardDimensions={[across, down]}
                mapBackgroundImage={mapImages[index]}
                passportMapGraphicImage={card.mapBackgroundImage}
                passportBackgroundImage={card.passportBackgroundImage}
                passportElevationGraphImage={card.passportElevationGraphImage}
                passportPaceGraphImage={card.passportPaceGraphImage}
                onMapLoaded={() => onMapLoaded(index)}
              />
            </StillPictureContext>
          )}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  stage: { overflow: 'hidden' },
  card: { position: 'absolute', top: 0, left: 0, overflow: 'hidden', justifyContent: 'center' },
});
