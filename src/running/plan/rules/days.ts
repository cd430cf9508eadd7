import { addDays, type CalendarDay, parseDay, weeksBetween } from '@/services/calendarDay';
import { today } from '@/services/today';
import { isActiveDay } from '@/text/calendar';

type Maybe<T> = T | null | undefined;

interface DatedDay {
  date?: Maybe<string>;
  scheduleDate?: Maybe<string>;
}

interface ActivePlan<Day> {
  activeWeekIndex?: Maybe<number>;
  weeks?: Maybe<readonly { days?: Maybe<readonly Day[]> }[]>;
}

/** The workouts of one day of the active week; today's unless a day is given. */
export function getPlanForDay<Day extends object>({
  date = today(),
  plan,
}: {
  date?: CalendarDay;
  plan?: Maybe<ActivePlan<Day>>;
}): Day[] {
  const days = plan?.weeks?.[plan.activeWeekIndex ?? 0]?.days ?? [];
  return days.filter((day) => {
    const { date: planned, scheduleDate }: DatedDay = day;
    return isActiveDay(day) && parseDay(planned || scheduleDate) === parseDay(date);
  });
}

/** All its workouts lie behind, done or not: what comes next is another plan. */
export function isPlanOver<Day extends object>(weeks: ActivePlan<Day>['weeks'], day: CalendarDay): boolean {
  const dates = weeks
    ?.flatMap(({ days }) => days ?? [])
    .flatMap(({ scheduleDate }: DatedDay) => parseDay(scheduleDate) ?? []);
  return !!dates?.length && dates.every((date) => date < day);
}

interface RestDayQuestion {
  hasPlan: boolean;
  workoutAvailable: boolean;
  startDate?: Maybe<string>;
  endDate?: Maybe<string>;
  selectedDate: string;
}

export function checkIfRestDay({ hasPlan, workoutAvailable, startDate, endDate, selectedDate }: RestDayQuestion) {
  return hasPlan && !workoutAvailable && isWithin(selectedDate, startDate, endDate);
}

/** The plan's week that holds the date, counted from 0; -1 outside the plan. */
export function findWeekIndexForDate(date: Maybe<string>, planStart: Maybe<string>, planEnd: Maybe<string>): number {
  return isWithin(date, planStart, planEnd) ? weeksBetween(parseDay(planStart)!, parseDay(date)!) : -1;
}

function isWithin(date: Maybe<string>, start: Maybe<string>, end: Maybe<string>): boolean {
  const [day, first, last] = [date, start, end].map(parseDay);
  return !!day && !!first && !!last && first <= day && day <= last;
}

const DEFAULT_WEEKS = 12;

/** What the questionnaire assumes until the runner has answered. */
export const getDefaultPlanMetadata = () => ({
  defaultStartDate: today(),
  defaultEndDate: addDays(today(), DEFAULT_WEEKS * 7),
  defaultDistance: 10,
});
