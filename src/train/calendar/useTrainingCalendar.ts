import { useState } from 'react';

import {
  currentWorkoutsOf,
  GetTrainingCalendarDocument,
  type GetTrainingCalendarQuery,
  useAppClient,
  useGetTrainingCalendarQuery,
} from '@/api';
import { useWorkoutsDoneHere, withDoneHere } from '@/running/saving/unsyncedWorkouts';
import { isActiveDay } from '@/running/workout/day';
import { addDays, type CalendarDay, mondayOf, parseDay } from '@/services/calendarDay';
import { FeatureFlag, useFeatureFlags } from '@/services/flags';
import { today } from '@/services/today';
import { WEEKDAYS } from '@/text/constants/days';

import { findPlanWeekMonday } from '../week/weekDates';
import { tellOfFailure } from './editorActions';
import type { WeekIndexMap } from './model/dropzoneStatus';
import { decodeDropzoneIdentifier, decodeWorkoutIdentifier, rangeOfDays, weekStartOf } from './model/identifiers';
import { carriedOver, type Rearrangement, withoutDeleted } from './model/rearrangements';
import { createTrainingCalendar, updateTrainingCalendar, WEEK_LOADING_WINDOW } from './model/trainingCalendar';
import type { CalendarWorkout } from './model/workouts';

const WINDOW_DAYS = 7 * WEEK_LOADING_WINDOW;

/** The five weeks around a day. The request may reach farther, for days whose workouts have been moved into them. */
function windowAround(anchor: CalendarDay, otherDays: CalendarDay[] = []) {
  const monday = mondayOf(anchor);
  const days = [addDays(monday, -WINDOW_DAYS), addDays(monday, WINDOW_DAYS + 6), ...otherDays].sort();
  return { anchor, range: rangeOfDays(days[0]!, days.at(-1)!) };
}

type Window = ReturnType<typeof windowAround>;
type Ids = readonly string[];

/** All plan weeks count, not only those shown: a workout may have been moved in from outside. */
function readPlan(data: GetTrainingCalendarQuery) {
  // A week that the server doesn't number is told by its place.
  const weeks = (data.getActiveOrderV2?.plan?.weeks ?? []).map((week, index) => ({
    ...week,
    weekIndex: week.weekIndex ?? index + 1,
  }));
  const planned: CalendarWorkout[] = [];
  const weekIndexMap: WeekIndexMap = {};
  const weekTitles: Partial<Record<string, string | null>> = {};
  for (const week of weeks) {
    const monday = findPlanWeekMonday(weeks, week);
    if (week.skipped || !monday) continue;
    const days: CalendarWorkout[] = week.days?.filter(isActiveDay) ?? [];
    for (const day of days) {
      const weekday = day.day ? WEEKDAYS.indexOf(day.day) : -1;
      const date = day.date ?? day.scheduleDate ?? (weekday < 0 ? null : addDays(monday, weekday));
      planned.push({ ...day, date, originalWeekIndex: day.originalWeekIndex || week.weekIndex });
    }
    weekIndexMap[weekStartOf(monday)] = week.weekIndex;
    weekTitles[weekStartOf(monday)] = week.title;
  }
  return { planned, weekIndexMap, weekTitles };
}

/** Weeks, rows and zones all come from one answer, and change together. */
function show(window: Window, data: GetTrainingCalendarQuery, rearrangements: Rearrangement[], doneHere: Ids) {
  // What was done without a signal stays on its day, too.
  const { planned: days, ...plan } = readPlan(data);
  const planned = withDoneHere(days, doneHere);
  const instantWorkouts: CalendarWorkout[] = withDoneHere(data.getInstantWorkouts ?? [], doneHere);
  const calendar = createTrainingCalendar({
    date: window.anchor,
    activities: data.getAllActivitiesByDate?.activities,
    workouts: planned,
    instantWorkouts,
    rearrangements,
    orderInfo: data.getAllOrders ?? [],
  });
  const workouts = [...planned, ...instantWorkouts];
  return { ...plan, window, data, calendar, weekStarts: Object.keys(calendar), workouts, records: rearrangements };
}

type Shown = ReturnType<typeof show>;

function withDrop(shown: Shown, workout: CalendarWorkout, identifier: string, dropzone: string): Shown {
  const { weekStart: oldWeek, dayOfWeek: oldDay } = decodeWorkoutIdentifier(identifier);
  const { weekStart: newWeek, dayOfWeek: newDay } = decodeDropzoneIdentifier(dropzone);
  if (!oldDay || !newDay) return shown;
  let { records } = shown;
  const calendar = updateTrainingCalendar({
    currentCalendar: shown.calendar,
    weekIndexMap: shown.weekIndexMap,
    workout,
    oldWeek,
    oldDay,
    newWeek,
    newDay,
    setRearrangements: (update) => void (records = update(records)),
  });
  return { ...shown, calendar, records };
}

/** The five weeks shown, with the runner's unsaved moves, which outlive every reload. */
export function useTrainingCalendar() {
  const filterDuplicates = useFeatureFlags().evaluate({ flag: FeatureFlag.MERGE_DUPLICATE_ACTIVITIES });
  const [wanted, setWanted] = useState(() => windowAround(today()));
  const variables = { ...wanted.range, filterDuplicates };
  const client = useAppClient();
  const doneHere = useWorkoutsDoneHere();
  // The phone knows the plan: on a weak signal its days would stand empty until the answer with the rest.
  const [known] = useState(() => {
    const query = { query: GetTrainingCalendarDocument, variables, returnPartialData: true };
    return { ...client.readQuery(query) } as GetTrainingCalendarQuery;
  });
  const [shown, setShown] = useState(() => show(wanted, known, [], doneHere));
  const { records } = shown;
  const isEmpty = shown.data === known && shown.workouts.length === 0;
  const isLoadingMore = wanted !== shown.window;

  const { data, error, refetch } = useGetTrainingCalendarQuery({
    variables,
    fetchPolicy: 'cache-and-network',
    notifyOnNetworkStatusChange: true,
    onError: (failure) => {
      // What is missing among the shown weeks comes with the signal.
      if (!isLoadingMore) return;
      setWanted(shown.window);
      tellOfFailure('Error loading the training calendar', failure);
    },
  });
  if (data && (data !== shown.data || isLoadingMore)) {
    setShown(show(wanted, data, carriedOver(records, currentWorkoutsOf(client).find), doneHere));
  }

  const rearrangements = withoutDeleted(records, shown.workouts);

  function loadMore(direction: -1 | 1) {
    // The server still has a moved one-off workout on its old day, and tells of it only when asked for that day.
    const moved = shown.workouts.filter(({ id, isInstant }) => isInstant && records.some((each) => each.id === id));
    const oldDays = moved.flatMap(({ scheduleDate }) => parseDay(scheduleDate) ?? []);
    setWanted(windowAround(addDays(shown.window.anchor, direction * WINDOW_DAYS), oldDays));
  }

  // Always the same function, so that a drop draws only its two days again.
  const move = (workout: CalendarWorkout, identifier: string, dropzone: string) =>
    setShown((current) => withDrop(current, workout, identifier, dropzone));

  return {
    ...shown,
    rearrangements,
    isLoadingMore,
    /** With nothing to show. */
    hasFailed: !!error && isEmpty,
    /** Its failure shows as the query's own. */
    retry: () => void refetch().catch(() => {}),
    loadMore,
    move,
  };
}
