/*
 * Combines the starts on offer with the runner's answers and yields radio options, the chosen day
 * and a warning. The offer comes from the caller, while the choice, the pill under "now" and the
 * custom day are held through `useAnswer`. From these the hook builds the "now" and custom options
 * around the recommended ones, then looks the choice up among them to find the start day. The
 * warning depends on that day, so it is added to the custom option only afterwards.
 */
import { StyleSheet, View } from 'react-native';

import { useAnswer } from '@/running/questions/useAnswer';
import type { CalendarDay } from '@/services/calendarDay';
import { strings } from '@/text';
import { getPlanLengthInWeeks } from '@/text/calendar';
import { AppPillGroup } from '@/ui/AppPillGroup';
import { AppText } from '@/ui/AppText';
import { SPACING, type Themes, useTheme, useThemeColors } from '@/ui/theme';

import { DayField } from './DayField';
import { dayText, isWithin, type Range } from './days';
import { generateCellGradient } from './recommendedLengths';
import { generateStartDateError, type QuickStart, type StartChoice, type StartOption } from './startDateRules';

/** The starts that a runner can choose from. */
export interface StartOffer {
  /** Those of the three days that are allowed; without any there is no starting now. */
  quickStarts: QuickStart[];
  recommended: StartOption[];
  /** What the date field offers, where there is one. */
  customDays?: { min: CalendarDay; max?: CalendarDay };
  /** Stands until the runner chooses. */
  preselected: { choice: StartChoice; day: CalendarDay };
}

interface StartQuestion {
  today: CalendarDay;
  offer: StartOffer;
  raceDate?: CalendarDay;
  /** The latest start that the server allows. */
  maxDate?: CalendarDay;
  planLengthBounds?: Range<number>;
  /** "Now" says how many weeks it gives. */
  countsNow?: boolean;
}

const texts = strings.whatStartDate;

/**
 * The plain form of the option, without pills or a count of weeks. `useStartChoice` spreads it and
 * adds both.
 */
export const createNowOption = (day: CalendarDay, theme: Themes): StartOption => ({
  value: 'now',
  day,
  label: texts.options.now,
  upperInfo: dayText(day),
  gradient: generateCellGradient(theme),
  gradientWidthPercentage: 90,
  testID: texts.options.now,
});

/** Holds the runner's choice among the offered starts, and tells what follows from it. */
export function useStartChoice({ today, offer, raceDate, maxDate, planLengthBounds, countsNow }: StartQuestion) {
  const { quickStarts, recommended, customDays, preselected } = offer;
  const theme = useTheme();
  const { shuttleGrey } = useThemeColors();
  const [pill, setPill] = useAnswer<QuickStart['value'] | undefined>('startsNowOn', undefined);
  // Without custom days no picked day passes the check. Where they have no `max`, the day is
  // compared with itself, which leaves the range open at its end.
  const [picked, setPicked] = useAnswer<CalendarDay | undefined>(
    'startDay',
    undefined,
    (day) => !!day && !!customDays && isWithin(day, { min: customDays.min, max: customDays.max ?? day }),
  );
  // A choice counts only while its option is on offer: "now" needs at least one quick start,
  // "custom" needs custom days, and a recommendation must be in the list.
  const [chosen, setChoice] = useAnswer<StartChoice | undefined>('start', undefined, (value) => {
    if (value === 'now') return quickStarts.length > 0;
    return value === 'custom' ? !!customDays : recommended.some((start) => start.value === value);
  });

  const choice = chosen ?? preselected.choice;
  // A pill that is no longer offered gives way to the first one left. With "today" chosen and only
  // tomorrow and Monday on offer, this is tomorrow. It is undefined if there are no quick starts,
  // and then the "now" option is dropped too.
  const quickStart = quickStarts.find(({ value }) => value === pill) ?? quickStarts[0];
  const nowDate = quickStart?.day ?? today;
  const customDate = picked ?? preselected.day;
  const withWeeks = (name: string, day: CalendarDay) =>
    `${name} ${raceDate ? `(${getPlanLengthInWeeks(raceDate, day)} ${texts.options.weekPlan})` : ''}`;

  // The label with weeks must come after the spread, as it replaces the plain one. The pill group
  // sets the choice as well as the pill, so a pill pressed while another option is chosen also
  // selects "now".
  const now: StartOption | undefined = quickStart && {
    ...createNowOption(nowDate, theme),
    ...(countsNow && { label: withWeeks(texts.options.now, nowDate) }),
    children: (
      <View style={styles.inCard}>
        <AppPillGroup
          trackingId="Race Time Type"
          options={quickStarts}
          padding={SPACING.s12}
          value={quickStart.value}
          setValue={setPill}
          additionalSetValue={() => setChoice('now')}
        />
        {raceDate && (
          <AppText type="bodyXs" color={shuttleGrey.text}>
            {texts.info.day}
          </AppText>
        )}
      </View>
    ),
  };
  const custom: StartOption | undefined = customDays && {
    value: 'custom',
    day: customDate,
    label: withWeeks(texts.options.custom, customDate),
    testID: texts.options.monday,
    children: (
      <View style={styles.inCard}>
        <DayField
          {...customDays}
          day={customDate}
          placeholder={texts.selectDate}
          customBorderRadius={SPACING.s12}
          onChangeDay={(day) => {
            // Both answers are needed: the day alone would not become the start while another
            // option is chosen.
            setPicked(day);
            setChoice('custom');
          }}
        />
      </View>
    ),
  };

  // The order here is the order on screen, and options that don't exist are dropped.
  const offered = [now, ...recommended, custom].filter((option) => !!option);
  const optionsGenerated = offered.length > 0;
  // If the choice matches no offered option, the preselected day stands in, so there is a start
  // day even when nothing is on offer.
  const startDate = offered.find(({ value }) => value === choice)?.day ?? preselected.day;
  const warning = generateStartDateError({ startDate, raceDate, maxDate, nowDate, optionsGenerated, planLengthBounds });
  // Only the custom option shows the warning in its card. For the other choices it is found in
  // `startDateError` alone.
  const options = offered.map((option) =>
    option.value === 'custom' && choice === 'custom' ? { ...option, error: warning } : option,
  );
  // With no start left the plan begins in the past, and a warning says which week the runner joins it in.
  const lateStart = !optionsGenerated && maxDate;

  // `chosenDate` and `planStart` differ only when nothing is on offer and the latest start has
  // passed. With a latest start on 3 March and today on 17 March, `planStart` is 3 March while
  // `chosenDate` stays the preselected day. `isOutOfRange` leaves that case out, since the warning
  // then is about joining late and not about the plan's length.
  return {
    selection: { options, choice, setChoice, nowDate, startDateError: warning },
    chosenDate: startDate,
    planStart: lateStart && lateStart < today ? lateStart : startDate,
    isOutOfRange: optionsGenerated && !!warning,
  };
}

const styles = StyleSheet.create({
  inCard: { gap: SPACING.s8, paddingHorizontal: SPACING.s16, paddingBottom: SPACING.s16 },
});
