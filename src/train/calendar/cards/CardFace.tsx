import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { isRunDay } from '@/running/workout/day';
import { formatWorkoutTime } from '@/running/workout/timeOfDay';
import { is12HourFormat } from '@/text/locale';
import { AppText } from '@/ui/AppText';
import { SPACING, useThemeColors } from '@/ui/theme';

import { CALENDAR_CARD_HEIGHT, CALENDAR_CARD_WIDTH } from '../drag/geometry';
import type { CalendarWorkout } from '../model/workouts';

interface CardFaceProps {
  color: string;
  /** Of the layer behind the texts. */
  background: StyleProp<ViewStyle>;
  title: string;
  badge?: ReactNode;
  details: string;
  /** Follows the details. */
  detailsIcon?: ReactNode;
  /** At the right end of the second line. */
  planIcon?: ReactNode;
}

/** A card can't grow, or it would leave its day. */
const MAX_TEXT_SCALE = 1.1;

/** The two lines that every card of the calendar has. */
export function CardFace({ color, background, title, badge, details, detailsIcon, planIcon }: CardFaceProps) {
  const colors = useThemeColors();
  const line = { numberOfLines: 1, maxFontSizeMultiplier: MAX_TEXT_SCALE };
  return (
    <View style={[cardStyles.content, { backgroundColor: colors.background }]}>
      <View style={[cardStyles.background, background]} />
      <View style={[cardStyles.colorTag, { backgroundColor: color }]} />
      <View style={cardStyles.innerContent}>
        <View style={cardStyles.heading}>
          <AppText {...line} type="labelBoldSm" style={cardStyles.fill}>
            {title}
          </AppText>
          {badge}
        </View>
        <View style={cardStyles.metadata}>
          <AppText {...line} type="labelSm" color={colors.recordBanner.grey} style={cardStyles.details}>
            {details}
          </AppText>
          {detailsIcon}
          <View style={cardStyles.planIcon}>{planIcon}</View>
        </View>
      </View>
    </View>
  );
}

/** How far or how long. */
export const extentOf = (workout: CalendarWorkout): string =>
  ((isRunDay(workout) as boolean) ? workout.distanceFormatted : workout.durationFormatted) ?? '';

/** Empty for a workout without a time of day. */
export const timeOf = ({ scheduled24HourTime }: CalendarWorkout): string =>
  formatWorkoutTime({ workout24HourTime: scheduled24HourTime, formatTo12Hours: is12HourFormat() });

/** What a screen reader says of a whole card. */
export const nameOfCard = (...parts: (string | false | null | undefined)[]): string => parts.filter(Boolean).join(', ');

export const slotAt = (index: number) => ({ left: CALENDAR_CARD_WIDTH * index });

export const cardStyles = StyleSheet.create({
  fill: { flex: 1 },
  container: { position: 'absolute', width: CALENDAR_CARD_WIDTH, height: CALENDAR_CARD_HEIGHT },
  content: { flex: 1, marginRight: SPACING.s8, borderRadius: 5 },
  background: { ...StyleSheet.absoluteFill, borderRadius: SPACING.s4, opacity: 0.2, borderWidth: 1 },
  colorTag: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    width: SPACING.s6,
    borderTopLeftRadius: SPACING.s4,
    borderBottomLeftRadius: SPACING.s4,
  },
  innerContent: { padding: SPACING.s6, paddingLeft: SPACING.s10 },
  heading: { flexDirection: 'row', alignItems: 'center', gap: SPACING.s2 },
  metadata: { flexDirection: 'row', alignItems: 'center', gap: SPACING.s2, marginTop: SPACING.s4 },
  details: { flexShrink: 1 },
  planIcon: { marginLeft: 'auto' },
});
