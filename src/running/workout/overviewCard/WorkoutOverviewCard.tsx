import { Fragment, memo } from 'react';
import { View } from 'react-native';

import { LockedTypeV3 } from '@/api/enums';
import { isIOS } from '@/platform/device';
import { ActivitySummaryCardContent } from '@/running/activity/ActivitySummaryCard/ActivitySummaryCardContent';
import { is250UltraPlanRace } from '@/running/plan/rules/planIds';
import { strings } from '@/text';
import { DAYS_OF_WEEK_MAP } from '@/text/constants/days';
import { spoken } from '@/text/spoken';
import { getDefaultUom } from '@/text/units';
import { AppCheckbox } from '@/ui/AppCheckbox';
import { AppIconButton } from '@/ui/AppIconButton';
import { AppImage } from '@/ui/AppImage';
import { AppText } from '@/ui/AppText';
import { AppTouchable } from '@/ui/AppTouchable';
import { Icon } from '@/ui/Icon';
import { getLocalImage } from '@/ui/localImages';
import { ScrollSeparator } from '@/ui/ScrollSeparator';
import { SkiaShadow } from '@/ui/SkiaShadow';
import { COLORS_V2, makeStyles, SPACING, useThemeColors } from '@/ui/theme';

import { shouldDisplayWeekOverrideBadge } from '../day';
import { getWorkoutColor } from '../display';
import { WeekPrefixBadge } from '../WeekPrefixBadge';
import { getWorkoutIcon } from '../workoutIcon';
import { describeWorkout, isInstant, isRace } from './describeWorkout';
import { testIDOf, workoutOverviewCardTestIDs } from './testIDs';
import type { WorkoutOverviewCardProps } from './types';
import { useWorkoutToggle } from './useWorkoutToggle';

/** The server may still be working on it. */
const hasArrived = ({ name, summary }: { name?: unknown; summary?: unknown }) => !!name || !!summary;

/** One workout in a list: when and what it is, its tick, and the activities that were linked to it. */
export const WorkoutOverviewCard = memo(function WorkoutOverviewCard(card: WorkoutOverviewCardProps) {
  const { day, planId, unitOfMeasurement, onPressViewRun } = card;
  const styles = useStyles();
  const colors = useThemeColors();
  const { dateLabel, when, title, subtitle } = describeWorkout(day);
  const weekday = day.day && DAYS_OF_WEEK_MAP[day.day];
  const workoutColor = getWorkoutColor(day);
  const movedFrom = shouldDisplayWeekOverrideBadge(day) && 'originalWeekIndex' in day ? day.originalWeekIndex : null;
  const hasSubtitle = !(day.__typename === 'Day' && is250UltraPlanRace({ planId, runType: day.runType }));
  // The whole card answers to a touch; keyboards and screen readers use its texts.
  const open = {
    onPress: () => onPressViewRun(day.id, isRace(day), dateLabel),
    trackingEvent: { name: 'Workout Overview Card Pressed', properties: { workoutId: day.id } },
  };

  return (
    <SkiaShadow type="card" canvasRadius={RADIUS}>
      <AppTouchable
        accessible={false}
        testID={testIDOf(day)}
        {...open}
        style={[styles.card, isIOS() && styles.bordered]}
      >
        <View style={[styles.stripe, { backgroundColor: workoutColor }]} />
        <View style={styles.content}>
          <View style={styles.columns}>
            <AppTouchable {...open} style={styles.texts}>
              {!!when && (
                <AppText type="labelBoldSm" color={colors.shuttleGrey.text} textTransform="uppercase">
                  {when}
                </AppText>
              )}
              <AppText type="titleSm">{weekday}</AppText>
              <View style={styles.titleRow}>
                <Icon name={isRace(day) ? 'race' : getWorkoutIcon(day)} size={15} color={colors.codBlack} />
                <AppText type="bodySmBold" style={styles.title}>
                  {title}
                </AppText>
                {!!movedFrom && <WeekPrefixBadge originalWeekIndex={movedFrom} />}
              </View>
              {hasSubtitle && <AppText color={colors.shuttleGrey.text}>{subtitle}</AppText>}
            </AppTouchable>
            <View style={styles.marks}>
              <View>
                <Tick card={card} label={[weekday, title].filter(Boolean).join(', ')} />
              </View>
              <View style={styles.signs}>
                {!!day.note && (
                  <View accessible role="img" aria-label={spoken.hasNote}>
                    <Icon name="document" size={SPACING.s24} color={colors.shuttleGrey.text} />
                  </View>
                )}
                {isInstant(day) && <AppImage source={getLocalImage('INSTANT_WORKOUT')} style={styles.instant} />}
              </View>
            </View>
          </View>
          {day.linkedActivitiesV2?.filter(hasArrived).map(({ id, type, createdOn, tzOffset, ...activity }) => (
            <Fragment key={id}>
              <ScrollSeparator />
              <ActivitySummaryCardContent
                {...activity}
                activityType={type}
                workoutColor={workoutColor}
                unit={unitOfMeasurement ?? getDefaultUom()}
                createdOnWithOffset={createdOn ? createdOn + (tzOffset ?? 0) : undefined}
              />
            </Fragment>
          ))}
        </View>
      </AppTouchable>
    </SkiaShadow>
  );
});

/** The box, or the bin where the workout can't be ticked. */
function Tick({ card, label }: { card: WorkoutOverviewCardProps; label: string }) {
  const { codBlack } = useThemeColors();
  const toggle = useWorkoutToggle(card);
  const { day, disableCompletion, deleteWorkout } = card;
  const { lockedV3: locked } = day;

  if (disableCompletion || locked?.lockedType === LockedTypeV3.FutureWeekLocked || (isRace(day) && locked?.isLocked)) {
    if (!deleteWorkout) return null;
    return (
      <AppIconButton
        type="transparent"
        size="xs"
        icon={<Icon name="delete" color={codBlack} />}
        iconSize={SPACING.s20}
        accessibilityLabel={strings.trainingCalendar.delete}
        testID={workoutOverviewCardTestIDs.bin}
        onPress={() => deleteWorkout(day.id)}
      />
    );
  }
  return (
    <AppCheckbox
      aria-label={label}
      isChecked={!!day.completed}
      isSkipped={!!day.skipped}
      disabled={!!day.skipped}
      locked={locked}
      boxColor={getWorkoutColor(day)}
      checkColor={COLORS_V2.primary.white}
      onPress={toggle}
      trackingEvent={{ name: 'Workout Overview Checkbox' }}
    />
  );
}

const RADIUS = SPACING.s12;

const useStyles = makeStyles((colors) => ({
  card: { flexDirection: 'row', borderRadius: RADIUS, overflow: 'hidden', backgroundColor: colors.white },
  bordered: { borderWidth: 1, borderColor: colors.porcelain.border },
  stripe: { width: SPACING.s16 },
  content: { flex: 1, gap: SPACING.s12, padding: SPACING.s12 },
  columns: { flexDirection: 'row', gap: SPACING.s8 },
  texts: { flex: 1, gap: SPACING.s2 },
  titleRow: { flexDirection: 'row', alignItems: 'center', gap: SPACING.s6 },
  title: { flexShrink: 1 },
  marks: { alignItems: 'flex-end', justifyContent: 'space-between', gap: SPACING.s8 },
  signs: { flexDirection: 'row', alignItems: 'center', gap: SPACING.s4 },
  instant: { width: SPACING.s24, height: SPACING.s24 },
}));
