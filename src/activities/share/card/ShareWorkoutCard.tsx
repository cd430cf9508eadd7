import { memo, type ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { AppText, TEXT_TYPES } from '@/ui/AppText';
import { COLORS_V2, hexWithOpacity, SPACING, useThemeColors } from '@/ui/theme';
import { ON_PICTURE } from '@/ui/theme/onPicture';
import { useMeasuredHeight } from '@/ui/useMeasuredHeight';

import { ActivityLapsChart } from '../../detail/laps/ActivityLapsChart';
import { ShareWorkoutPassportCard, type ShareWorkoutPassportCardProps } from '../passport/ShareWorkoutPassportCard';
import {
  AdditionalElementId,
  BackgroundId,
  type CardDimensions,
  DataVisualId,
  DEFAULT_CARD_DIMENSIONS,
  type SelectedPb,
} from '../vocabulary';
import { MapCredit } from './MapCredit';
import { ShareWorkoutCardBackgroundGradient } from './ShareWorkoutCardBackgroundGradient';
import { hasMapBackground, ShareWorkoutCardBackgroundImage } from './ShareWorkoutCardBackgroundImage';
import { ShareWorkoutCardFooterMetrics } from './ShareWorkoutCardFooterMetrics';
import { ShareWorkoutCardHeader } from './ShareWorkoutCardHeader';
import { ShareWorkoutGraphImage } from './ShareWorkoutGraphImage';
import { ShareWorkoutRoutePlot } from './ShareWorkoutRoutePlot';

/** The passport's too, which takes all that it knows. */
interface ShareWorkoutCardProps extends Omit<ShareWorkoutPassportCardProps, 'cardHeight'> {
  dataVisualId: DataVisualId;
  additionalElements: readonly AdditionalElementId[];
  selectedPbs: readonly SelectedPb[];
  cardDimensions?: CardDimensions;
  /** The photographed map, drawn in the place of the live one. */
  mapBackgroundImage?: string;
}

const PICTURES: BackgroundId[] = [BackgroundId.MAP, BackgroundId.GALLERY, BackgroundId.CAMERA];
const COLOURED: BackgroundId[] = [BackgroundId.BURNT_SIENNA, BackgroundId.NEPTUNE];
const ROUTES: DataVisualId[] = [DataVisualId.ROUTE_PLOT, DataVisualId.ROUTE_AND_METRICS];

export const isPicture = (backgroundId: BackgroundId): boolean => PICTURES.includes(backgroundId);

/** A chart, the laps or a text would be lost among streets: the picture behind it is darkened, its map loses its names. */
export const isDense = (dataVisualId: DataVisualId): boolean => !ROUTES.includes(dataVisualId);

/** The picture of a run that a runner shares, as wide as the window. */
export const ShareWorkoutCard = memo(function ShareWorkoutCard(props: ShareWorkoutCardProps) {
  const { width } = useWindowDimensions();
  const [across, down] = props.cardDimensions ?? DEFAULT_CARD_DIMENSIONS;
  const height = (width * down) / across;
  const [room, onLayoutRoom] = useMeasuredHeight();

  if (props.dataVisualId === DataVisualId.PASSPORT) return <ShareWorkoutPassportCard {...props} cardHeight={height} />;

  const { shareData, dataVisualId, backgroundId, additionalElements, selectedPbs, onChangeTitle } = props;
  const extraPadding = across === 9 && down === 16 ? SPACING.s48 : 0;
  const isBusy = isPicture(backgroundId) && isDense(dataVisualId);
  const padding = SPACING.s12 + extraPadding;

  return (
    <View testID="share-card" style={[styles.card, { width, height }]}>
      <ShareWorkoutCardBackgroundImage {...props} hideMapLabels={isBusy} />
      <ShareWorkoutCardBackgroundGradient
        showBackgroundOverlay={isBusy}
        showHeaderFooterGradient={isPicture(backgroundId) && !isBusy}
        extraHeaderFooterPadding={extraPadding}
      />
      {hasMapBackground(shareData, backgroundId) && (
        <MapCredit color={hexWithOpacity(COLORS_V2.primary.white, 0.8)} style={ON_PICTURE} />
      )}
      <View style={[styles.content, { paddingTop: padding, paddingBottom: padding }]}>
        <ShareWorkoutCardHeader
          shareData={shareData}
          additionalElements={additionalElements}
          selectedPbs={selectedPbs}
          hasRoomForBadges={isDense(dataVisualId)}
          onChangeTitle={onChangeTitle}
        />
        <View style={styles.centre}>
          <View style={styles.room} onLayout={onLayoutRoom}>
            <Visual {...props} room={room || height - HEADER_AND_FOOTER} />
          </View>
        </View>
        {dataVisualId !== DataVisualId.ROUTE_PLOT && <ShareWorkoutCardFooterMetrics {...shareData} />}
      </View>
    </View>
  );
});

/** What the card is about, in its middle. */
function Visual({
  shareData,
  dataVisualId,
  backgroundId,
  additionalElements,
  themeOverride,
  room,
}: ShareWorkoutCardProps & { room: number }): ReactNode {
  const { width } = useWindowDimensions();
  const { graphNeptune } = useThemeColors(themeOverride);
  const { white } = COLORS_V2.primary;
  // The graph's own colour would be lost on these.
  const onColour = COLOURED.includes(backgroundId) ? white : undefined;

  switch (dataVisualId) {
    case DataVisualId.ROUTE_PLOT:
    case DataVisualId.ROUTE_AND_METRICS: {
      // A map draws the route itself, unless the run is too short for one.
      const isShown =
        backgroundId === BackgroundId.MAP
          ? !hasMapBackground(shareData, backgroundId)
          : additionalElements.includes(AdditionalElementId.ROUTE_PLOT);
      return isShown && <ShareWorkoutRoutePlot routeSVG={shareData.routeSVG} />;
    }
    case DataVisualId.PACE_GRAPH:
      return (
        <ShareWorkoutGraphImage graph={shareData.paceGraph} room={room} colorOverride={onColour ?? graphNeptune} />
      );
    case DataVisualId.ELEVATION_GRAPH:
      return <ShareWorkoutGraphImage graph={shareData.elevationGraph} room={room} colorOverride={onColour} />;
    case DataVisualId.HR_GRAPH:
      return <ShareWorkoutGraphImage graph={shareData.hrGraph} room={room} />;
    case DataVisualId.LAPS_CHART:
      return (
        <View style={styles.laps}>
          <ActivityLapsChart
            laps={shareData.laps ?? []}
            targets={shareData.targets}
            uom={shareData.uom}
            chartHeight={Math.min(0.35 * width, room)}
            themeOverride={themeOverride}
          />
        </View>
      );
    case DataVisualId.DESCRIPTION:
      return (
        <AppText
          type="bodySm"
          color={white}
          allowFontScaling={false}
          // A longer description ends in dots, or it would run into the figures.
          numberOfLines={Math.max(1, Math.floor(room / TEXT_TYPES.bodySm.lineHeight))}
        >
          {shareData.activityDescription}
        </AppText>
      );
    default:
      return null;
  }
}

/** About, until they are laid out. */
const HEADER_AND_FOOTER = 200;

const styles = StyleSheet.create({
  card: { overflow: 'hidden' },
  content: { flex: 1, paddingHorizontal: SPACING.s12, justifyContent: 'space-between' },
  centre: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: SPACING.s8 },
  room: { flex: 1, alignSelf: 'stretch', alignItems: 'center', justifyContent: 'center' },
  laps: { flex: 1, alignSelf: 'stretch', justifyContent: 'flex-end' },
});
