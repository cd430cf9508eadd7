/*
 * Draws one card with a title, three figures and a mark at its end. The same card serves a
 * finished lap, the lap in progress and a step to come; which one it looks like follows from
 * `isLiveLap` and from whether any figure is set. The texts are prepared first, and `LapValue`
 * then lays out each label with its figure.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { Intensity, type UnitOfMeasurementV2 } from '@/api/enums';
import { strings } from '@/text';
import {
  convertMeters,
  convertMsToDigitDisplay,
  convertSpeedToPace,
  formatSpeed,
  RECORD_UNIT_MAP_SHORT,
} from '@/text/units';
import { AppText } from '@/ui/AppText';
import { Icon } from '@/ui/Icon';
import { COLORS_V2, hexWithOpacity, SPACING, useThemeColors } from '@/ui/theme';

/** A step that is still to come has none of the figures. */
export interface LapOnCard {
  /** Without one, the card is named by its distance and pace. */
  title?: string | null;
  /**
   * In metres, converted to `distanceUnit` for display.
   */
  distance?: number;
  /**
   * In milliseconds.
   */
  movingTime?: number;
  averageSpeed?: number;
  lapIntensity?: Intensity | null;
}

export interface LapUnits {
  distanceUnit: UnitOfMeasurementV2;
  /** In place of the pace. */
  displaySpeed?: boolean;
}

export function RecordLapCard({
  title,
  distance,
  movingTime,
  averageSpeed,
  lapIntensity,
  distanceUnit,
  displaySpeed,
  isLiveLap,
}: LapOnCard & LapUnits & { isLiveLap?: boolean }) {
  const colors = useThemeColors();
  const labels = strings.recordTreadmillActivity.statusHeading;
  // Used at full strength for the live card's border and texts, at 40 per cent for the border of
  // the others, and as the fill of a finished lap's mark.
  const accent = lapIntensity === Intensity.Rest ? COLORS_V2.secondary.blue : colors.forestGreen;
  const color = isLiveLap ? accent : colors.codBlack;
  const unit = RECORD_UNIT_MAP_SHORT[distanceUnit].toUpperCase();
  const distanceText = convertMeters(distance, distanceUnit) + unit;
  // Built even when there is no speed, because each place that shows it checks first or has no
  // title to show instead. A card without a title is named by its pace even when `displaySpeed` is
  // set.
  const paceText = `${convertSpeedToPace({ speed: averageSpeed, toUnit: distanceUnit })}/${unit}`;
  // One non-zero figure is enough, so a lap with a time but no distance still gets its check mark.
  // A step to come has none, and the live lap is excluded whatever its figures are.
  const isDone = !isLiveLap && !!(distance || averageSpeed || movingTime);

  return (
    <View
      accessible
      style={[
        styles.card,
        { backgroundColor: colors.white, borderColor: isLiveLap ? accent : hexWithOpacity(accent, 0.4) },
      ]}
    >
      <View style={styles.texts}>
        <AppText type="titleSm" color={color} textTransform="uppercase">
          {title || `${distanceText} @ ${paceText}`}
        </AppText>
        <View style={styles.values}>
          <LapValue label={labels.distance} color={color} text={distance ? distanceText : '-'} />
          <LapValue
            label={labels.time}
            color={color}
            text={movingTime ? convertMsToDigitDisplay(movingTime) : '-'}
            style={styles.time}
          />
          <LapValue
            label={displaySpeed ? labels.avgSpeed : labels.avgPace}
            color={color}
            text={!averageSpeed ? '-' : displaySpeed ? formatSpeed(averageSpeed, distanceUnit) : paceText}
          />
        </View>
      </View>
      <View style={[styles.mark, isDone && { backgroundColor: accent }]}>
        {isDone && <Icon name="check" size={SPACING.s16} color={COLORS_V2.primary.white} />}
      </View>
    </View>
  );
}

interface LapValueProps {
  label: string;
  text: string;
  color: string;
  style?: StyleProp<ViewStyle>;
}

/**
 * The passed style comes after the shared one and so overrides its flex. The columns weigh 1.1,
 * 0.8 and 1.1, which splits a row 300 wide into 110, 80 and 110. A long figure shrinks to stay on
 * its one line.
 */
function LapValue({ label, text, color, style }: LapValueProps) {
  const colors = useThemeColors();
  return (
    <View style={[styles.value, style]}>
      <AppText type="labelLg" color={colors.shuttleGrey.text} numberOfLines={1} maxFontSizeMultiplier={1.2}>
        {label}
      </AppText>
      <AppText type="titleMd" color={color} usesTabularNums numberOfLines={1} adjustsFontSizeToFit>
        {text}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    marginHorizontal: SPACING.s16,
    marginTop: SPACING.s8,
    paddingVertical: SPACING.s8,
    paddingHorizontal: SPACING.s12,
    borderWidth: 2,
    borderRadius: SPACING.s12,
  },
  texts: { flex: 1 },
  values: { flexDirection: 'row' },
  value: { flex: 1.1 },
  // Without a unit it is the shortest.
  time: { flex: 0.8 },
  mark: {
    width: SPACING.s22,
    height: SPACING.s22,
    borderRadius: SPACING.s6,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
