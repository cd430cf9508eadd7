/*
 * Turns a start day and a range of allowed weeks into radio options for a plan's end, and works
 * out the end day that the current choice gives. Three answers are held through `useAnswer`: the
 * choice itself, the wanted number of weeks and a picked last day. Choice, end day and error are
 * derived from them anew on each render, so a changed start or range takes effect without any
 * answer being rewritten. The slider and the date field sit inside their own option and write back
 * to those answers.
 */
import { View } from 'react-native';
import Animated, { FadeInUp, FadeOutUp } from 'react-native-reanimated';

import { useAnswer } from '@/running/questions/useAnswer';
import { addDays, type CalendarDay } from '@/services/calendarDay';
import { useToday } from '@/services/hooks/useToday';
import { strings } from '@/text';
import type { AppRadioOption } from '@/ui/AppRadioGroup';
import { AppSlider } from '@/ui/AppSlider';
import { AppText } from '@/ui/AppText';
import { makeStyles, SPACING, useTheme, useThemeColors } from '@/ui/theme';

import { DayField } from './DayField';
import { dayText, isWithin, later, type Range, sundayOf } from './days';
import { baseDayOf, createLengthInfoMap, endWeekOf, generateEndDateError } from './planLengthRules';
import {
  generateCellGradient,
  getPlanLengthRecommendations,
  type Recommendation,
  RECOMMENDATIONS,
} from './recommendedLengths';

export type LengthChoice = Recommendation | 'customLength' | 'customDate';

interface LengthQuestion {
  startDate: CalendarDay;
  distanceGoal?: number;
  /** In weeks. */
  range: Range<number>;
  /** Of a plan that exists: it stands chosen, and no length outside the range is recommended. */
  existingEndDate?: CalendarDay;
}

const GRADIENT_WIDTHS = { long: 80, medium: 60, short: 40 };

const texts = strings.howLongPlan.options;

/** Holds the runner's choice of a plan's length or last day, and tells what follows from it. */
export function useLengthChoice({ startDate, distanceGoal, range, existingEndDate }: LengthQuestion) {
  const theme = useTheme();
  const today = useToday();
  const styles = useStyles();
  const { burntSienna } = useThemeColors();
  // Infinity is cut down to `range.max` below, so the slider begins at the longest plan without
  // the range being known here.
  const [wantedWeeks, setWantedWeeks] = useAnswer('weeks', Infinity);
  // The check accepts a day only if it gives no end date error for the present start and range, so
  // it depends on both.
  const [picked, setPicked] = useAnswer<CalendarDay | undefined>(
    'lastDay',
    existingEndDate,
    (day) => !!day && !generateEndDateError(baseDayOf(startDate), day, range),
  );
  // Both custom choices pass the check whatever the range is, while a recommended length must lie
  // within it. An existing plan starts out on its exact last day.
  const [chosen, setChoice] = useAnswer<LengthChoice | undefined>(
    'length',
    existingEndDate && 'customDate',
    (value) =>
      !value ||
      value === 'customLength' ||
      value === 'customDate' ||
      isWithin<number>(getPlanLengthRecommendations(distanceGoal)[value], range),
  );

  const baseDay = baseDayOf(startDate);
  const lengthInfoMap = createLengthInfoMap(baseDay);
  const lengths = getPlanLengthRecommendations(distanceGoal);
  const isAllowed = (value: Recommendation) => isWithin<number>(lengths[value], range);
  // Until a day is picked, the date field shows the day after the date of the 12-week plan.
  const customDate = picked ?? addDays(lengthInfoMap[12].date, 1);
  // A beginner's marathon, for one, needs more than the usual weeks.
  const choice = chosen ?? (['medium', 'long', 'short'] as const).find(isAllowed) ?? 'customLength';
  // The wanted number is kept as it was and only its use is limited. With 18 wanted and a range of
  // 6 to 16 this gives 16, and a range up to 20 brings the 18 back.
  const weeks = Math.min(Math.max(wantedWeeks, range.min), range.max);
  // Serves twice: the Sunday of this week is the last day on offer in the date field, and this
  // date is what is tracked for a custom length.
  const longestWeekDate = endWeekOf(baseDay, range.max);
  // Each kind of choice has its own source: the picked day as it is, the end week of the slider's
  // number, or the date of the recommended length.
  const endDate =
    choice === 'customDate'
      ? customDate
      : choice === 'customLength'
        ? endWeekOf(baseDay, weeks)
        : lengthInfoMap[lengths[choice]].date;
  const endDateError = generateEndDateError(baseDay, endDate, range);
  // Only the chosen option can carry the error, as it is worked out for the chosen end day alone.
  const errorOf = (option: LengthChoice) => (option === choice ? endDateError : undefined);

  // For a new plan all the recommendations are listed, even those outside the range, though the
  // default choice above skips them. For an existing plan they are left out.
  const recommended = RECOMMENDATIONS.filter((value) => !existingEndDate || isAllowed(value));
  const options: AppRadioOption<LengthChoice>[] = [
    ...recommended.map((value) => ({
      value,
      label: lengthInfoMap[lengths[value]].label,
      info: strings.whatStartDate.info[value],
      upperInfo: dayText(lengthInfoMap[lengths[value]].date),
      gradient: generateCellGradient(theme),
      gradientWidthPercentage: GRADIENT_WIDTHS[value],
      error: errorOf(value),
      testID: value,
    })),
    {
      value: 'customLength',
      label: texts.customLength,
      info: texts.customLengthInfo,
      testID: texts.customLength,
      children: choice === 'customLength' && (
        <Animated.View entering={FadeInUp} exiting={FadeOutUp} style={[styles.inCard, styles.panel]}>
          <AppText type="titleSm" color={burntSienna} textAlign="center">
            {texts.weekCount(weeks)}
          </AppText>
          <AppSlider
            {...range}
            value={weeks}
            onChange={setWantedWeeks}
            aria-label={texts.customLength}
            aria-valuetext={texts.weekCount(weeks)}
          />
        </Animated.View>
      ),
    },
    {
      value: 'customDate',
      label: texts.customDate,
      info: texts.customDateInfo,
      error: errorOf('customDate'),
      testID: texts.customDate,
      children: choice === 'customDate' && (
        <View style={styles.inCard}>
          <DayField
            day={customDate}
            onChangeDay={setPicked}
            min={later(endWeekOf(baseDay, range.min), today)}
            max={sundayOf(longestWeekDate)}
            placeholder={strings.howLongPlan.selectDate}
            customBorderRadius={SPACING.s12}
          />
        </View>
      ),
    },
  ];

  return {
    selection: { options, choice, setChoice, endDateError },
    /** The very day if `isExactDay`, else the Monday of the last week. */
    endDate,
    isExactDay: choice === 'customDate',
    /** What analytics is told: for a custom length the longest one's week. */
    trackedDate: choice === 'customLength' ? longestWeekDate : endDate,
  };
}

const useStyles = makeStyles((colors) => ({
  inCard: { marginHorizontal: SPACING.s16, marginBottom: SPACING.s16 },
  panel: {
    paddingHorizontal: SPACING.s16,
    paddingTop: SPACING.s12,
    paddingBottom: SPACING.s4,
    borderWidth: 1,
    borderRadius: SPACING.s12,
    borderColor: colors.porcelain.border,
  },
}));
