import { StyleSheet, View } from 'react-native';

import type { UnitOfMeasurementV2 } from '@/api/enums';
import { strings } from '@/text';
import { roundToDecimalPlace } from '@/text/numbers';
import { RECORD_UNIT_MAP_SHORT } from '@/text/units';
import { AppText, FONT_WEIGHTS } from '@/ui/AppText';
import { Icon, type IconName } from '@/ui/Icon';
import { SPACING, useThemeColors } from '@/ui/theme';

import { calculatedCompletedPlanDistance, type DistanceWeek } from './distances';
import { ProgressBars } from './ProgressBars';

interface WeeksCompletedProgressBarsProps {
  weeksTotal: number;
  weeksCompleted: number;
  /** Without them the bar stands alone. */
  weeks?: readonly DistanceWeek[] | null;
  uom?: UnitOfMeasurementV2 | null;
  /** Marks the plan's middle. */
  displayMarker?: boolean;
  useRoundedDistance?: boolean;
}

/** How far the runner has come in the plan, with its weeks and distance below. */
export function WeeksCompletedProgressBars({
  weeksTotal,
  weeksCompleted,
  weeks,
  uom,
  displayMarker = false,
  useRoundedDistance = false,
}: WeeksCompletedProgressBarsProps) {
  const colors = useThemeColors();
  const { weeksText, weeksProgress, distanceText, distanceProgress } = strings.trainPlanOverviewScreen;
  const { completed, total } = calculatedCompletedPlanDistance(weeks);
  const round = (distance: number) => (useRoundedDistance ? Math.floor(distance) : roundToDecimalPlace(distance, 1));
  const unit = uom ? RECORD_UNIT_MAP_SHORT[uom] : '';

  return (
    <View>
      <ProgressBars
        totalSteps={weeksTotal}
        progress={weeksCompleted}
        units="weeks"
        completedColor={colors.green}
        displayMarker={displayMarker}
      />
      {weeks && (
        <View style={styles.totals}>
          <Total icon="calendar" label={weeksText(weeksCompleted)} value={weeksProgress(weeksCompleted, weeksTotal)} />
          <Total
            icon="distance"
            label={distanceText(weeksCompleted)}
            value={distanceProgress(round(completed), round(total), unit).trim()}
            isAtEnd
          />
        </View>
      )}
    </View>
  );
}

interface TotalProps {
  icon: IconName;
  label: string;
  value: string;
  isAtEnd?: boolean;
}

function Total({ icon, label, value, isAtEnd = false }: TotalProps) {
  const colors = useThemeColors();
  return (
    <View style={isAtEnd && styles.atEnd}>
      <View style={[styles.label, isAtEnd && styles.mirrored]}>
        <Icon name={icon} size={SPACING.s16} color={colors.burntSienna} />
        <AppText
          type="labelLg"
          color={colors.shuttleGrey.text}
          maxFontSizeMultiplier={MAX_SCALE}
          style={styles.capitals}
        >
          {label}
        </AppText>
      </View>
      <AppText type="titleMd" maxFontSizeMultiplier={MAX_SCALE} style={styles.value}>
        {value}
      </AppText>
    </View>
  );
}

const MAX_SCALE = 1.4;

const styles = StyleSheet.create({
  // Large texts stand one below the other.
  totals: { flexDirection: 'row', flexWrap: 'wrap', gap: SPACING.s8, marginTop: SPACING.s12 },
  label: { flexDirection: 'row', alignItems: 'center', gap: SPACING.s4 },
  mirrored: { flexDirection: 'row-reverse' },
  atEnd: { alignItems: 'flex-end', marginLeft: 'auto' },
  capitals: { textTransform: 'uppercase' },
  value: { fontWeight: FONT_WEIGHTS.bold },
});
