/*
 * Draws one day of the calendar strip as a radio button, with its number in a circle and a row of
 * dots beneath. The calendar works out the selection, today and the selectable range; the cell
 * only shows them and hands its day back through `onPress`. `looksAlike` decides whether new props
 * are worth another render, comparing dots one by one and the other props shallowly.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import type { CalendarDay } from '@/services/calendarDay';
import { shallowEqual } from '@/services/shallowEqual';
import { formatAppDateTimeStringUTC, LocalisedDateStyle } from '@/text/dates';
import { spoken } from '@/text/spoken';
import { AppText } from '@/ui/AppText';
import { AppTouchable } from '@/ui/AppTouchable';
import { COLORS_V2, SPACING, useThemeColors } from '@/ui/theme';

import type { Dot } from './marks';

/**
 * The calendar multiplies this by the weeks on a page to set its animated height, so a cell's
 * content has to stay within it.
 */
export const ROW_HEIGHT = SPACING.s44;

interface DayCellProps {
  /**
   * The number shown is cut from its end: '2026-03-05' gives 5.
   */
  day: CalendarDay;
  dots?: readonly Dot[];
  isSelected: boolean;
  isToday: boolean;
  isSelectable: boolean;
  /**
   * The calendar's handler closes over the selected date, so `looksAlike` has to compare it too:
   * an old one would judge a press against a former selection.
   */
  onPress: (day: CalendarDay) => void;
}

/** Any change of the plan makes all dots anew. */
const looksAlike = ({ dots: before = [], ...last }: DayCellProps, { dots = [], ...next }: DayCellProps) =>
  shallowEqual(last, next) && dots.length === before.length && dots.every((dot, at) => shallowEqual(dot, before[at]));

export const DayCell = memo(function DayCell({ day, dots, isSelected, isToday, isSelectable, onPress }: DayCellProps) {
  const colors = useThemeColors();
  // Being out of range wins over being today.
  const unselected = !isSelectable ? colors.tableHeadingLabel : isToday ? colors.burntSienna : colors.codBlack;
  return (
    <AppTouchable
      role="radio"
      aria-checked={isSelected}
      aria-label={spoken.dayWithWorkouts(formatAppDateTimeStringUTC(day, LocalisedDateStyle.FULL), dots?.length ?? 0)}
      testID={`day-${day}`}
      disabled={!isSelectable}
      onPress={() => onPress(day)}
      style={styles.cell}
    >
      <View style={[styles.number, isSelected && { backgroundColor: colors.burntSienna }]}>
        {/* The dark theme's light text would vanish on its light accent. */}
        <AppText type="bodySmBold" color={isSelected ? COLORS_V2.primary.codBlack : unselected}>
          {Number(day.slice(8))}
        </AppText>
      </View>
      <View style={styles.dots}>
        {dots?.map(({ key, color }, index) => (
          <View key={key + index} style={[styles.dot, { backgroundColor: color }]} />
        ))}
      </View>
    </AppTouchable>
  );
}, looksAlike);

const styles = StyleSheet.create({
  cell: { flex: 1, alignItems: 'center', gap: SPACING.s4, paddingTop: SPACING.s2 },
  number: {
    width: SPACING.s28,
    height: SPACING.s28,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: SPACING.s28 / 2,
  },
  dots: { flexDirection: 'row', gap: SPACING.s2 },
  dot: { width: 5, height: 5, borderRadius: 2 },
});
