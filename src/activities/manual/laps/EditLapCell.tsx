/*
 * Draws one lap as a coloured card with a delete button and three pressable values. It changes
 * nothing itself: presses are reported with the lap's position, and the changed lap comes back
 * through the props. Its colour depends on the mean of all laps, so editing one lap can recolour
 * others.
 */
import { View } from 'react-native';

import type { UnitOfMeasurementV2 } from '@/api/enums';
import type { ManualActivityLap } from '@/running/activity/manualLaps';
import { strings } from '@/text';
import { spoken } from '@/text/spoken';
import { getTimeStringFromSeconds } from '@/text/time';
import { formatDistanceString, isSlowLap } from '@/text/units';
import { AppIconButton } from '@/ui/AppIconButton';
import { AppText } from '@/ui/AppText';
import { Icon } from '@/ui/Icon';
import { hexWithOpacity, makeStyles, SPACING, useThemeColors } from '@/ui/theme';

import { MetricInfoCard } from '../MetricInfoCard';
import { paceText } from '../pace';

/**
 * These names are also the keys by which ConfigureLapsModal finds the sheet to present, so a new
 * one needs a sheet there.
 */
export type LapValue = 'distance' | 'time' | 'pace';

interface EditLapCellProps {
  lap: ManualActivityLap;
  /**
   * Counted from 0 for the callbacks; the title and the spoken label add 1.
   */
  index: number;
  uom: UnitOfMeasurementV2;
  /** The mean of all laps. */
  averageSpeed: number;
  /**
   * The index is that of the current render, and shifts when an earlier lap is deleted.
   */
  editLap: (value: LapValue, index: number) => void;
  deleteLap: (index: number) => void;
}

const texts = strings.createManualActivity.activityDetailsScreen;

/** One lap of the editor: each of its three values opens a picker. */
export function EditLapCell({ lap, index, uom, averageSpeed, editLap, deleteLap }: EditLapCellProps) {
  const { oceanBlue, forestGreen, codBlack } = useThemeColors();
  const styles = useStyles();
  // Border and heading share this colour, which sets slow laps apart from the rest.
  const color = isSlowLap(lap.averageSpeed, averageSpeed) ? oceanBlue : forestGreen;
  const name = texts.lapTitle(index + 1);
  // Each entry holds the value's name, its title and its formatted text. The const assertion keeps
  // the names literal; as plain strings they wouldn't fit editLap.
  const values = [
    ['distance', texts.distance, formatDistanceString(lap.distance, uom)],
    ['time', texts.time, getTimeStringFromSeconds(lap.totalTime)],
    ['pace', texts.paceShort, paceText(lap.averageSpeed, uom, '')],
  ] as const;

  // The labelled group ties the three values to their lap, since their own titles are the same in
  // every card.
  return (
    <View role="group" aria-label={name} style={[styles.card, { borderColor: color }]}>
      <View style={styles.heading}>
        <AppText type="bodySmBoldItalic" color={color}>
          {name}
        </AppText>
        <AppIconButton
          type="transparent"
          size="xs"
          accessibilityLabel={spoken.deleteLap(index + 1)}
          icon={<Icon name="delete" color={codBlack} />}
          iconSize={SPACING.s16}
          onPress={() => deleteLap(index)}
        />
      </View>
      <View style={styles.values}>
        {values.map(([value, title, content]) => (
          <View key={value} style={styles.value}>
            <MetricInfoCard
              title={title}
              content={content}
              align="left"
              contextTextType="titleSm"
              layout="horizontal"
              onPress={() => editLap(value, index)}
            />
          </View>
        ))}
      </View>
    </View>
  );
}

const useStyles = makeStyles((colors) => ({
  card: {
    gap: SPACING.s4,
    padding: SPACING.s8,
    borderWidth: 1,
    borderRadius: SPACING.s12,
    backgroundColor: colors.white,
  },
  heading: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', paddingLeft: SPACING.s8 },
  values: { flexDirection: 'row', gap: SPACING.s4 },
  value: { flex: 1, borderRadius: SPACING.s8, backgroundColor: hexWithOpacity(colors.background, 0.5) },
}));
