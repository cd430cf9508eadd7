import { StyleSheet, View } from 'react-native';
import Svg, { Rect } from 'react-native-svg';

import { GPS_ACCURACY } from '@/running/recording/location';
import type { TrackingEvent } from '@/services/analytics';
import { spoken } from '@/text/spoken';
import { AppText } from '@/ui/AppText';
import { AppTouchable } from '@/ui/AppTouchable';
import { Icon } from '@/ui/Icon';
import { COLORS_V2, HIT_SLOP, SPACING, useThemeColors } from '@/ui/theme';

interface RODGpsSignalProps {
  gpsAccuracy: GPS_ACCURACY;
  /** Explains a weak signal; a good one takes no presses. */
  onPress?: () => void;
  trackingEvent?: TrackingEvent;
}

/** How good the GPS signal is, or was during a run. */
export function RODGpsSignal({ gpsAccuracy, onPress, trackingEvent }: RODGpsSignalProps) {
  const { neptune, red } = useThemeColors();
  const isHigh = gpsAccuracy === GPS_ACCURACY.HIGH;
  const color = isHigh ? neptune : gpsAccuracy === GPS_ACCURACY.MEDIUM ? COLORS_V2.secondary.yellow : red;
  const badge = { 'aria-label': spoken.gpsSignal(gpsAccuracy), style: styles.row, testID: 'gps-signal' };
  const signal = (
    <>
      <AppText type="labelBoldSm" color={color} style={styles.word}>
        GPS
      </AppText>
      <SignalIcon fill={color} strength={gpsAccuracy} width={SIZE} height={SIZE} />
    </>
  );

  if (!onPress || isHigh) {
    return (
      <View accessible role="img" {...badge}>
        {signal}
      </View>
    );
  }
  return (
    <AppTouchable {...badge} hitSlop={HIT_SLOP.s8} onPress={onPress} trackingEvent={trackingEvent}>
      {signal}
      <View style={styles.mark}>
        <Icon name="info" size={18} color={color} />
      </View>
    </AppTouchable>
  );
}

interface SignalIconProps {
  fill: string;
  strength: GPS_ACCURACY;
  width: number;
  height: number;
}

const BARS = [
  { x: 11, height: 10 },
  { x: 21, height: 16 },
  { x: 31, height: 22 },
];

export function SignalIcon({ fill, strength, width, height }: SignalIconProps) {
  const lit = strength === GPS_ACCURACY.HIGH ? 3 : strength === GPS_ACCURACY.LOW ? 1 : 2;
  return (
    <Svg width={width} height={height} viewBox="0 0 48 48" aria-hidden>
      {BARS.map((bar, index) => (
        <Rect
          key={bar.x}
          {...bar}
          y={35 - bar.height}
          width={5}
          fill={index < lit ? fill : COLORS_V2.primary.shuttleGrey}
        />
      ))}
    </Svg>
  );
}

const SIZE = SPACING.s28;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-end' },
  word: { marginBottom: SPACING.s4 },
  mark: { height: SIZE, justifyContent: 'center' },
});
