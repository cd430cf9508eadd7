import { useContext } from 'react';
import { StyleSheet, View } from 'react-native';

import type { DaysOfWeek } from '@/api/enums';
import { getWorkoutColor, getWorkoutTitle } from '@/running/workout/display';
import { strings } from '@/text';
import { DAYS_OF_WEEK_MAP } from '@/text/constants/days';
import { AppText } from '@/ui/AppText';
import { AppTouchable } from '@/ui/AppTouchable';
import { Icon } from '@/ui/Icon';
import { hexWithOpacity, HIT_SLOP, SPACING, textOn } from '@/ui/theme';

import { extentOf } from '../cards/CardFace';
import { type DayOffer, OfferDays } from '../DayMenu';
import type { CalendarWorkout } from '../model/workouts';
import { moveActions } from '../moveActions';

interface WorkoutPillCardProps {
  day: CalendarWorkout;
  dayOfWeek: DaysOfWeek;
  /** Where it can go; missing on the copy that a finger carries. */
  choices?: DayOffer['days'];
  opacity?: number;
  handleAddTime: (workout: CalendarWorkout) => void;
}

const LARGEST_LABEL = 1.2;

/** A workout in one line, as large as the slot that it covers. */
export function WorkoutPillCard({ day, dayOfWeek, choices, opacity, handleAddTime }: WorkoutPillCardProps) {
  const offerDays = useContext(OfferDays);
  const backgroundColor = getWorkoutColor(day);
  const color = textOn(backgroundColor);
  const title = getWorkoutTitle(day, true);
  const label = `${title} • ${extentOf(day)}`;
  return (
    <View collapsable={false} testID="workout-pill" style={[styles.pill, { backgroundColor, opacity: opacity || 1 }]}>
      <View
        accessible
        role="button"
        aria-label={`${DAYS_OF_WEEK_MAP[dayOfWeek]}, ${label}`}
        {...(choices && moveActions(() => offerDays({ title, days: choices })))}
        style={styles.label}
      >
        <AppText
          type="bodySm"
          color={color}
          numberOfLines={1}
          maxFontSizeMultiplier={LARGEST_LABEL}
          style={styles.title}
        >
          {title}
        </AppText>
        {/* In large text the title is cut off, not this. */}
        <AppText type="bodySm" color={color} maxFontSizeMultiplier={LARGEST_LABEL} style={styles.extent}>
          {` • ${extentOf(day)}`}
        </AppText>
      </View>
      <AppTouchable
        aria-label={`${strings.workoutSchedule.editTime}: ${title}`}
        hitSlop={HIT_SLOP.s12}
        onPress={() => handleAddTime(day)}
      >
        <Icon name="clock" size={SPACING.s20} color={color} />
      </AppTouchable>
      <Icon name="drag" color={hexWithOpacity(color, 0.5)} />
    </View>
  );
}

const styles = StyleSheet.create({
  pill: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACING.s8,
    paddingHorizontal: 14,
    borderRadius: SPACING.s8,
  },
  label: { flex: 1, alignSelf: 'stretch', flexDirection: 'row', alignItems: 'center' },
  title: { flexShrink: 1 },
  extent: { flexShrink: 0 },
});
