import { View } from 'react-native';

import type { DaysOfWeek } from '@/api/enums';
import { DAYS_OF_WEEK_SHORT_MAP, WEEKDAYS } from '@/text/constants/days';
import { formatAppDateString, LocalisedDateStyle } from '@/text/dates';
import { dateFormatter } from '@/text/dateStyles';
import { getUserLanguageLocale } from '@/text/locale';
import { AppText } from '@/ui/AppText';
import { ScrollSeparator } from '@/ui/ScrollSeparator';
import { COLORS_V2, makeStyles, SPACING, Z_INDEX } from '@/ui/theme';

import { CALENDAR_DAY_HEIGHT, CALENDAR_WEEK_VERTICAL_MARGIN, DAY_VERTICAL_MARGIN } from '../drag/geometry';
import { dateInWeek, encodeDropzoneIdentifier } from '../model/identifiers';

interface RescheduleWeekCardProps {
  /** The moment at which the week begins. */
  weekStartDate: string;
  markCompleted?: boolean | null;
  weekTitle?: string | null;
  last?: boolean;
}

/** The zones count on the card's heights, so its texts keep their size. */
const FIXED = { numberOfLines: 1, allowFontScaling: false };

/** The backdrop of a week, over which the days' rows are laid. */
export function RescheduleWeekCard({ weekStartDate, markCompleted, weekTitle, last }: RescheduleWeekCardProps) {
  const styles = useStyles();
  const dateOf = (day: DaysOfWeek) => formatAppDateString(dateInWeek(weekStartDate, day), LocalisedDateStyle.SHORT);
  return (
    <View style={[styles.week, markCompleted && styles.completed, !last && styles.followed]}>
      <View style={styles.title}>
        <AppText {...FIXED} type="titleXs" role="heading">
          {`${dateOf('MONDAY')} - ${dateOf('SUNDAY')}`}
        </AppText>
        {!!weekTitle && (
          <>
            <AppText {...FIXED} type="bodySm" aria-hidden style={styles.dot}>
              ·
            </AppText>
            <AppText {...FIXED} type="titleXs" color={COLORS_V2.primary.newGrey} style={styles.name}>
              {weekTitle}
            </AppText>
          </>
        )}
      </View>
      {WEEKDAYS.map((day) => (
        <RescheduleDayCard
          key={encodeDropzoneIdentifier(weekStartDate, day)}
          dayOfWeek={day}
          weekStart={weekStartDate}
        />
      ))}
    </View>
  );
}

/** Screen readers hear the day from what lies on it. */
function RescheduleDayCard({ dayOfWeek, weekStart }: { dayOfWeek: DaysOfWeek; weekStart: string }) {
  const styles = useStyles();
  return (
    <View style={styles.day}>
      <ScrollSeparator />
      <View aria-hidden style={styles.label}>
        <AppText {...FIXED} type="labelBoldSm">
          {DAYS_OF_WEEK_SHORT_MAP[dayOfWeek]}
        </AppText>
        <AppText {...FIXED} type="bodySm">
          {dateFormatter(getUserLanguageLocale(), 'DAY_OF_MONTH').format(dateInWeek(weekStart, dayOfWeek))}
        </AppText>
      </View>
    </View>
  );
}

const useStyles = makeStyles((colors) => ({
  week: {
    zIndex: Z_INDEX.middle,
    padding: SPACING.s16,
    borderWidth: 1,
    borderRadius: SPACING.s16,
    borderColor: COLORS_V2.primary.burntSienna,
    backgroundColor: colors.lightOverlay,
  },
  completed: { borderColor: COLORS_V2.secondary.darkGreen },
  followed: { marginBottom: 2 * CALENDAR_WEEK_VERTICAL_MARGIN },
  title: { flexDirection: 'row', alignItems: 'center', height: SPACING.s20, marginBottom: SPACING.s16 },
  dot: { marginHorizontal: SPACING.s4 },
  name: { flexShrink: 1 },
  day: { zIndex: Z_INDEX.back, height: CALENDAR_DAY_HEIGHT },
  label: {
    flex: 1,
    width: '10%',
    alignItems: 'center',
    justifyContent: 'center',
    marginVertical: DAY_VERTICAL_MARGIN,
    marginRight: SPACING.s8,
    backgroundColor: colors.lightOverlay,
  },
}));
