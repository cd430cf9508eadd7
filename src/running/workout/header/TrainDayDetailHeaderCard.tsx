import { useState } from 'react';
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { Day, RaceTerrain, Terrain, UnitOfMeasurementV2, WorkoutFocusType } from '@/api';
import { RACE_TERRAIN_ICON_MAP } from '@/running/terrain/RACE_TERRAIN_ICON_MAP';
import { TerrainInfoModal } from '@/running/terrain/TerrainInfoModal';
import { strings } from '@/text';
import { formatAppDateTimeStringUTC, LocalisedDateStyle } from '@/text/dates';
import { spoken } from '@/text/spoken';
import { getDefaultUom } from '@/text/units';
import { AppText } from '@/ui/AppText';
import { AppTouchable } from '@/ui/AppTouchable';
import { Icon } from '@/ui/Icon';
import { COLORS_V2, hexWithOpacity, HIT_SLOP, SPACING, useThemeColors } from '@/ui/theme';

import { shouldDisplayWeekOverrideBadge } from '../day';
import { trainDayDetailScreenTestIDs as testIDs } from '../testIDs';
import { WeekPrefixBadge } from '../WeekPrefixBadge';
import { ScheduleControl } from './ScheduleControl';
import { WorkoutFocusTag } from './WorkoutFocusTag';

interface TrainDayDetailHeaderCardProps {
  day: Pick<Day, 'id' | 'date' | 'completed' | 'skipped' | 'weekIndex' | 'originalWeekIndex' | 'isInstant'>;
  workoutTitle?: string;
  /** "Intervals", "Full Body". */
  workoutType?: string;
  workoutDistance?: string;
  workoutScheduledTimeString?: string;
  isStrength?: boolean;
  isPilates?: boolean;
  isMobility?: boolean;
  terrainInfo?: Terrain;
  raceTerrain?: Terrain | RaceTerrain | null;
  unitOfMeasurement?: UnitOfMeasurementV2;
  /** The workout's colour. */
  backgroundColor?: string;
  onLayoutText?: (event: LayoutChangeEvent) => void;
  onSchedulePress?: () => void;
  /** Leaves less room above. */
  compact?: boolean;
  workoutFocus?: WorkoutFocusType | null;
  hideSchedule?: boolean;
}

const DEFAULT_COLOR = COLORS_V2.secondary.purple;

/** Of "16.1 km"; NaN without one. */
const numberIn = (distance: string): number => parseFloat(distance.replace(/[^\d.]/g, ''));

/** The large header of a workout: when it is, what it is called and what kind it is. */
export function TrainDayDetailHeaderCard({
  day,
  workoutTitle,
  workoutType = '',
  workoutDistance = '',
  workoutScheduledTimeString,
  isStrength,
  isPilates,
  isMobility,
  terrainInfo,
  raceTerrain,
  unitOfMeasurement,
  backgroundColor = DEFAULT_COLOR,
  onLayoutText,
  onSchedulePress,
  compact,
  workoutFocus,
  hideSchedule,
}: TrainDayDetailHeaderCardProps) {
  const { top } = useSafeAreaInsets();
  const [showsTerrain, setShowsTerrain] = useState(false);
  const { codBlack } = useThemeColors();
  const texts = strings.trainDayDetailScreen;
  const date = day.date && formatAppDateTimeStringUTC(day.date, LocalisedDateStyle.DAY_MONTH_YEAR);
  const icon = isStrength ? 'strength' : isPilates ? 'pilates' : isMobility ? 'mobility' : 'run';

  return (
    <View style={[styles.card, { paddingTop: compact ? SPACING.s48 : top + SPACING.s56 }]}>
      <View onLayout={onLayoutText}>
        <View style={styles.dateLine}>
          {!!date && (
            <AppText type="labelBoldSm" textTransform="uppercase">
              {date}
            </AppText>
          )}
          {!hideSchedule && (
            <ScheduleControl
              time={workoutScheduledTimeString}
              isDisabled={!!day.completed || !!day.skipped}
              onPress={onSchedulePress}
            />
          )}
        </View>
        <AppText type="titleLg" role="heading" testID={testIDs.title}>
          {workoutTitle}
        </AppText>
        <View style={styles.kindLine}>
          <View accessible style={styles.kind}>
            <View style={[styles.pill, { backgroundColor: hexWithOpacity(backgroundColor, 0.3) }]}>
              <Icon name={icon} size={SMALL_ICON} color={codBlack} />
              <AppText type="bodySmBold">{texts.workoutSubtitle1(isStrength, workoutType)}</AppText>
            </View>
            <AppText type="bodySm">{texts.workoutSubtitle2(isStrength, workoutType, workoutDistance)}</AppText>
          </View>
          {terrainInfo && <TerrainLabel terrain={terrainInfo} onPress={() => setShowsTerrain(true)} />}
          {shouldDisplayWeekOverrideBadge(day) && (
            <WeekPrefixBadge
              originalWeekIndex={day.originalWeekIndex ?? 0}
              weekIndex={day.weekIndex}
              style={styles.badge}
            />
          )}
          {workoutFocus && <WorkoutFocusTag focus={workoutFocus} style={styles.focus} />}
        </View>
      </View>
      {terrainInfo && (
        <TerrainInfoModal
          isOpen={showsTerrain}
          onClose={() => setShowsTerrain(false)}
          uom={unitOfMeasurement ?? getDefaultUom()}
          workoutTerrain={terrainInfo}
          raceTerrain={raceTerrain}
          distance={numberIn(workoutDistance)}
          workoutTitle={workoutTitle}
        />
      )}
    </View>
  );
}

function TerrainLabel({ terrain, onPress }: { terrain: Terrain; onPress: () => void }) {
  const { burntSienna, codBlack } = useThemeColors();
  const { title, terrainLongRun } = strings.createRace.terrainModal;
  return (
    <AppTouchable
      aria-label={`${terrainLongRun(terrain)}, ${spoken.about(title)}`}
      hitSlop={HIT_SLOP.s12}
      onPress={onPress}
      style={styles.terrain}
    >
      <AppText type="bodySm"> • </AppText>
      {RACE_TERRAIN_ICON_MAP({ terrain, color: burntSienna })}
      <AppText type="bodySmBold" color={burntSienna}>
        {strings.trainDayDetailScreen.workoutSubtitle3(terrain)}
      </AppText>
      <Icon name="info" size={SMALL_ICON} color={codBlack} />
    </AppTouchable>
  );
}

const SMALL_ICON = 14;

const styles = StyleSheet.create({
  card: { paddingHorizontal: SPACING.s16 },
  dateLine: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: SPACING.s4 },
  kindLine: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', rowGap: SPACING.s4, marginTop: SPACING.s8 },
  kind: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center' },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACING.s2,
    paddingHorizontal: SPACING.s4,
    borderRadius: SPACING.s2,
  },
  terrain: { flexDirection: 'row', alignItems: 'center' },
  badge: { marginLeft: SPACING.s8 },
  focus: { marginLeft: 'auto' },
});
