import { View } from 'react-native';

import { spoken } from '@/text/spoken';
import { hexWithOpacity, useThemeColors } from '@/ui/theme';

interface RSSISignalIndicatorViewProps {
  /** In dBm. */
  rssi?: number | null;
  iconSize?: number;
  colorOverride?: string;
}

/** Weakest bar first: it is lit for a signal that lies at most this far below 0 dBm. */
const THRESHOLDS = [110, 90, 80, 70, 60];
const UNKNOWN_STRENGTH = 100;

export function RSSISignalIndicatorView({ rssi, iconSize = 18, colorOverride }: RSSISignalIndicatorViewProps) {
  const { codBlack } = useThemeColors();
  const color = colorOverride ?? codBlack;
  const strength = Math.abs(rssi ?? UNKNOWN_STRENGTH);
  const lit = THRESHOLDS.filter((threshold) => strength <= threshold).length;

  return (
    <View
      accessible
      role="img"
      aria-label={spoken.signalBars(lit, THRESHOLDS.length)}
      style={{
        width: iconSize,
        height: iconSize,
        flexDirection: 'row',
        alignItems: 'flex-end',
        justifyContent: 'space-between',
      }}
    >
      {THRESHOLDS.map((threshold, index) => (
        <View
          key={threshold}
          style={{
            width: iconSize / 7,
            height: (iconSize * (index + 1)) / THRESHOLDS.length,
            borderRadius: 1,
            backgroundColor: index < lit ? color : hexWithOpacity(color, 0.2),
          }}
        />
      ))}
    </View>
  );
}
