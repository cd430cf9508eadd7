import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';

import { strings } from '@/text';
import { AppText } from '@/ui/AppText';
import { Icon, type IconName } from '@/ui/Icon';
import { COLORS_V2, SPACING, useThemeColors } from '@/ui/theme';

import { ShareWorkoutRoutePlot } from '../card/ShareWorkoutRoutePlot';
import { DataVisualId, offeredVisuals, type ShareCardData } from '../vocabulary';
import { shareTabStyles, ShareTile } from './ShareTile';

interface ShareWorkoutDataVisualsTabProps {
  shareData: ShareCardData;
  selectedDataVisualId: DataVisualId;
  setSelectedDataVisualId: (id: DataVisualId) => void;
}

const texts = strings.shareWorkoutScreen;

/** What each visual is called, and the drawing of those that have one in their middle. */
const LOOKS: Record<DataVisualId, { label: string; icon?: IconName }> = {
  PASSPORT: { label: texts.visuals.passport },
  PLOT_WITH_METRICS: { label: texts.visuals.routeAndMetrics },
  ROUTE_PLOT: { label: texts.visuals.route },
  PACE_GRAPH: { label: texts.paceLabel, icon: 'pace' },
  ELEVATION_GRAPH: { label: texts.elevationLabel, icon: 'elevation' },
  HR_GRAPH: { label: texts.heartRateLabel, icon: 'heartRate' },
  LAPS_CHART: { label: texts.lapsLabel, icon: 'barChart' },
  DESCRIPTION: { label: texts.descriptionLabel, icon: 'document' },
};

/** The card's main picture. Each tile is a small sketch of its card. */
export function ShareWorkoutDataVisualsTab({
  shareData,
  selectedDataVisualId,
  setSelectedDataVisualId,
}: ShareWorkoutDataVisualsTabProps) {
  const { burntSienna, codBlack } = useThemeColors();
  return (
    <View style={shareTabStyles.grid}>
      {offeredVisuals(shareData).map((id) => {
        const isSelected = id === selectedDataVisualId;
        const color = isSelected ? burntSienna : codBlack;
        const { label, icon } = LOOKS[id];
        return (
          <ShareTile key={id} label={label} isSelected={isSelected} onPress={() => setSelectedDataVisualId(id)}>
            {id === DataVisualId.PASSPORT ? (
              <PassportTouchableDataVisual
                color={color}
                stampColor={isSelected ? burntSienna : COLORS_V2.primary.codBlack}
              />
            ) : (
              <View style={styles.sketch}>
                <View style={styles.corner}>
                  <Icon name="route" size={16} color={color} />
                </View>
                <View style={styles.centre}>
                  {icon ? (
                    <DataVisualTouchableGraphIcon icon={icon} label={label} color={color} />
                  ) : (
                    <ShareWorkoutRoutePlot routeSVG={shareData.routeSVG} color={color} strokeWidth={16} />
                  )}
                </View>
                <View style={styles.bottom}>
                  {id !== DataVisualId.ROUTE_PLOT && <DataVisualTouchableMetricsIcons color={color} />}
                </View>
              </View>
            )}
          </ShareTile>
        );
      })}
    </View>
  );
}

function DataVisualTouchableGraphIcon({ icon, label, color }: { icon: IconName; label: string; color: string }) {
  return (
    <>
      <Icon name={icon} size={28} color={color} />
      <AppText type="labelSm" color={color} numberOfLines={1} maxFontSizeMultiplier={1.2}>
        {label}
      </AppText>
    </>
  );
}

/** Distance, time and pace. */
const DataVisualTouchableMetricsIcons = ({ color }: { color: string }) =>
  (['distance', 'stopwatch', 'pace'] as const).map((name) => <Icon key={name} name={name} size={14} color={color} />);

function PassportTouchableDataVisual({ color, stampColor }: { color: string; stampColor: string }) {
  return (
    <>
      <Svg width="100%" height="100%" viewBox="0 0 60 60" aria-hidden>
        <Path d={CELLS} fill={color} fillOpacity={0.16} stroke={color} strokeWidth={0.8} />
      </Svg>
      <View style={styles.stamp}>
        <Icon name="run" size={20} color={stampColor} />
      </View>
    </>
  );
}

/** The passport's grid in small. */
const CELLS =
  'M6 6h9v9H6zM18 6h36v9H18zM6 18h28v9H6zM6 30h28v9H6zM37 18h17v21H37zM6 42h22v5H6zM31 42h23v5H31zM6 50h37v4H6zM46 50h8v4H46z';

const styles = StyleSheet.create({
  sketch: { ...StyleSheet.absoluteFill, padding: SPACING.s8 },
  corner: { height: 16 },
  centre: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: SPACING.s2 },
  bottom: { height: 14, flexDirection: 'row', justifyContent: 'space-between' },
  stamp: {
    position: 'absolute',
    width: SPACING.s32,
    height: SPACING.s32,
    borderRadius: SPACING.s4,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: COLORS_V2.primary.white,
  },
});
