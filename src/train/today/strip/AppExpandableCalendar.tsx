import { type ReactNode, useEffect, useRef, useState } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler';
import Animated from 'react-native-reanimated';

import { addDays, type CalendarDay } from '@/services/calendarDay';
import { DAYS_OF_WEEK_SHORT_MAP, WEEKDAYS } from '@/text/constants/days';
import { spoken } from '@/text/spoken';
import { AppText } from '@/ui/AppText';
import { AppTouchable } from '@/ui/AppTouchable';
import { ANIMATION_DURATION } from '@/ui/motion';
import { useTransition } from '@/ui/motion/useTransition';
import { Pager, type PagerHandle } from '@/ui/Pager';
import { makeStyles, SPACING, useThemeColors } from '@/ui/theme';

import { DayCell, ROW_HEIGHT } from './DayCell';
import type { MarkedDates } from './marks';
import { type DayRange, monthPages, nearestWithin, weekPages } from './stripPages';

interface AppExpandableCalendarProps {
  /** The selected day, within the range. */
  date: CalendarDay;
  onDateChanged: (date: CalendarDay) => void;
  markedDates: MarkedDates;
  range: DayRange;
  today: CalendarDay;
}

/** A week of days to choose from, with a dot for each workout. Its knob pulls it open into a month. */
export function AppExpandableCalendar({ date, onDateChanged, markedDates, range, today }: AppExpandableCalendarProps) {
  const styles = useStyles();
  const { newGrey } = useThemeColors();
  const grows = useTransition('height', ANIMATION_DURATION.dur200);
  /** A day of the month in sight, while the months are open. Pages are counted anew when the plan arrives. */
  const [month, setMonth] = useState<CalendarDay>();
  const isOpen = month !== undefined;
  const pages = isOpen ? monthPages(range.first) : weekPages(range.first);
  const count = pages.pageOf(range.last) + 1;
  const page = pages.pageOf(nearestWithin(month ?? date, range));

  const choose = (day: CalendarDay) => {
    setMonth(undefined);
    if (day !== date) onDateChanged(day);
  };

  const onSwiped = (index: number) => {
    // Leafing through months chooses no day. A first row may begin in the month before.
    if (isOpen) setMonth(pages.mondaysOf(index)[1]);
    else choose(nearestWithin(addDays(date, 7 * (index - page)), range));
  };

  const renderPage = (index: number) =>
    pages.mondaysOf(index).map((monday) => (
      <View key={monday} style={[styles.row, { height: ROW_HEIGHT }]}>
        {WEEKDAYS.map((_, weekday) => addDays(monday, weekday)).map((day) => (
          <DayCell
            key={day}
            day={day}
            dots={markedDates.get(day)}
            isSelected={day === date}
            isToday={day === today}
            isSelectable={day === nearestWithin(day, range)}
            onPress={choose}
          />
        ))}
      </View>
    ));

  return (
    <View style={styles.strip}>
      <View aria-hidden style={styles.row}>
        {WEEKDAYS.map((weekday) => (
          <AppText key={weekday} type="labelXs" color={newGrey} maxFontSizeMultiplier={1.3} style={styles.weekday}>
            {DAYS_OF_WEEK_SHORT_MAP[weekday]}
          </AppText>
        ))}
      </View>
      <Animated.View style={{ height: pages.mondaysOf(page).length * ROW_HEIGHT, ...grows }}>
        <Days key={`${isOpen} ${range.first}`} count={count} page={page} onSwiped={onSwiped} renderPage={renderPage} />
      </Animated.View>
      <Knob isOpen={isOpen} setIsOpen={(opens) => setMonth(opens ? date : undefined)} />
    </View>
  );
}

interface DaysProps {
  count: number;
  page: number;
  onSwiped: (page: number) => void;
  renderPage: (page: number) => ReactNode;
}

/** Follows its page, however that was chosen. */
function Days({ onSwiped, ...props }: DaysProps) {
  const { width } = useWindowDimensions();
  const pager = useRef<PagerHandle>(null);
  const lastPage = useRef(props.page);
  useEffect(() => {
    if (props.page !== lastPage.current) pager.current?.scrollToPage(props.page, true);
    lastPage.current = props.page;
  }, [props.page]);

  // The pages are there already, and may be under the next swipe's finger.
  const followSwipe = (page: number) => {
    lastPage.current = page;
    onSwiped(page);
  };
  return <Pager ref={pager} width={width} onSwiped={followSwipe} {...props} />;
}

/** How far the knob is pulled before the strip opens or closes. */
const OPEN_THRESHOLD = 10;

function Knob({ isOpen, setIsOpen }: { isOpen: boolean; setIsOpen: (isOpen: boolean) => void }) {
  const styles = useStyles();
  const isPulled = useRef(false);
  const startY = useRef(0);
  const pull = usePanGesture({
    activeOffsetY: [-OPEN_THRESHOLD, OPEN_THRESHOLD],
    disableReanimated: true,
    onBegin: ({ absoluteY }) => {
      isPulled.current = false;
      startY.current = absoluteY;
    },
    // A flick may bring no further move, and the translation counts only from here.
    onActivate: ({ absoluteY }) => {
      isPulled.current = true;
      setIsOpen(absoluteY > startY.current);
    },
  });

  // A mouse ends its pull with a click.
  const toggle = () => {
    if (!isPulled.current) setIsOpen(!isOpen);
    isPulled.current = false;
  };

  return (
    <GestureDetector gesture={pull}>
      <View collapsable={false}>
        <AppTouchable aria-label={isOpen ? spoken.showWeek : spoken.showMonth} onPress={toggle} style={styles.handle}>
          <View style={styles.knob} />
        </AppTouchable>
      </View>
    </GestureDetector>
  );
}

const useStyles = makeStyles((colors) => ({
  strip: {
    zIndex: 1,
    overflow: 'hidden',
    borderBottomLeftRadius: SPACING.s16,
    borderBottomRightRadius: SPACING.s16,
    backgroundColor: colors.white,
  },
  row: { flexDirection: 'row', paddingHorizontal: SPACING.s8 },
  weekday: { flex: 1, marginTop: SPACING.s2, marginBottom: 7, textAlign: 'center', textTransform: 'uppercase' },
  handle: { height: SPACING.s24, alignItems: 'center', justifyContent: 'center' },
  knob: { width: SPACING.s40, height: SPACING.s4, borderRadius: SPACING.s2, backgroundColor: colors.echoBlue },
}));
