import { createContext, useEffect, useState } from 'react';

import {
  GetAllActivitiesByDateDocument,
  useAppClient,
  useGetAllActivitiesByDateQuery,
  useGetPerformanceSummariesQuery,
  useGetWorkoutsSummariesQuery,
} from '@/api';
import { clock } from '@/platform/clock';
import { useRunnersUnit } from '@/running/questions/useRunnersUnit';
import { dayOf, utcDayOf } from '@/services/calendarDay';
import { FeatureFlag, useFeatureFlags } from '@/services/flags';
import { useOnChange } from '@/services/hooks/useOnChange';
import { useOnForeground } from '@/services/hooks/useOnForeground';
import { useOnReturn } from '@/services/hooks/useOnReturn';
import { dateToUTCDate } from '@/text/calendar';
import { ONE_DAY_MS, WEEKS_PER_MONTH } from '@/text/time';

import {
  calculateDateRangeFromFilters,
  type Filters,
  FIRST_YEAR,
  getFilterOptions,
  NO_FILTERS,
} from './filters/filters';
import { keepHistory, showLastHistory } from './lastHistory';
import type { DateRange, MonthSummary } from './types';

export type History = ReturnType<typeof useHistory>;

/** For the list: a further page of activities then leaves all that stands around it undrawn. */
export const HistoryContext = createContext<History | undefined>(undefined);

const POLICY = {
  fetchPolicy: 'cache-and-network',
  nextFetchPolicy: 'cache-first',
  notifyOnNetworkStatusChange: true,
} as const;
const FIRST_PAGE = 30;

/** The server's summaries reach back to the first month in which there can be activities. */
export function countPeriods(now: number) {
  const date = new Date(now);
  const numMonths = 1 + 12 * (date.getFullYear() - FIRST_YEAR) + date.getMonth();
  return { numMonths, numWeeks: Math.ceil(numMonths * WEEKS_PER_MONTH) };
}

const allDatesUntil = (now: number): DateRange => ({ start: 0, end: now + ONE_DAY_MS });

/** The start of the oldest month whose totals differ. */
function findFirstChange(before: readonly MonthSummary[], after: readonly MonthSummary[]): number | undefined {
  const known = new Map(before.map((month) => [month.key, month]));
  const totals = (month?: MonthSummary) => String([month?.activityCount ?? 0, month?.time ?? 0]);
  return after.find((month) => totals(month) !== totals(known.get(month.key)))?.tsRange?.[0];
}

/** The runner's activities and their summaries, within the chosen dates, kept fresh for as long as the screen lives. */
export function useHistory() {
  const client = useAppClient();
  const unit = useRunnersUnit();
  const filterDuplicates = useFeatureFlags().evaluate({ flag: FeatureFlag.MERGE_DUPLICATE_ACTIVITIES });
  // When the screen was opened, or last came back on a new day.
  const [now, setNow] = useState(clock.now);
  const [chosen, setChosen] = useState<{ filters: Filters; range?: DateRange }>({ filters: NO_FILTERS });
  const range = chosen.range ?? allDatesUntil(now);
  const { numMonths, numWeeks } = countPeriods(now);
  const ofPerformance = { numWeeks, numMonths, startDate: String(new Date(utcDayOf(now))) };
  const ofWorkouts = { numMonths, startDate: String(dateToUTCDate(range.end)) };
  const ofList = {
    limit: FIRST_PAGE,
    nextToken: null,
    startDate: range.start,
    endDate: range.end,
    includeAllPbs: true,
    filterDuplicates,
  };
  useState(() => showLastHistory(client, { performance: ofPerformance, workouts: ofWorkouts, list: ofList }));
  const performance = useGetPerformanceSummariesQuery({ ...POLICY, variables: ofPerformance });
  const workouts = useGetWorkoutsSummariesQuery({ ...POLICY, variables: ofWorkouts });
  const list = useGetAllActivitiesByDateQuery({
    ...POLICY,
    // Or a refetch would drop the pages that the runner has scrolled to.
    refetchWritePolicy: 'merge',
    variables: ofList,
  });
  // They stay, while all that they stand in changes with each request.
  const { refetch: askPerformance } = performance;
  const { refetch: askWorkouts } = workouts;
  const { refetch: askList } = list;

  // New dates ask for nearly the same summaries: the old ones stay until they have come.
  const performanceData = performance.data ?? performance.previousData;
  const summaryData = workouts.data ?? workouts.previousData;
  const profile = summaryData?.userProfile;

  const [seenTotals, seenMonths, seenList] = [performance.data, workouts.data, list.data];
  const rows = seenList?.getAllActivitiesByDate?.activities?.length ?? 0;
  // The place where a longer list goes on isn't that of its first page.
  const isStart = !chosen.range && rows <= FIRST_PAGE;
  useEffect(() => {
    if (!isStart || !seenTotals || !seenMonths || !seenList) return;
    keepHistory({ performance: seenTotals, workouts: seenMonths, list: seenList });
  }, [isStart, seenTotals, seenMonths, seenList]);

  // Whoever refreshes needn't hear of a failure: the pages show it.
  const refetchList = () => Promise.allSettled([askList()]);
  const refetchSummaries = () => Promise.allSettled([askPerformance(), askWorkouts()]);

  /**
   * On a new day, here or on the server, the dates move and the queries ask by themselves. The rows are carried over,
   * so that they stay where there is no signal.
   */
  const startsNewDay = () => {
    const later = clock.now();
    const isSameUTCDay = utcDayOf(now) === utcDayOf(later);
    if (isSameUTCDay && dayOf(now) === dayOf(later)) return false;
    if (list.data && !chosen.range) {
      const { start: startDate, end: endDate } = allDatesUntil(later);
      const variables = { ...list.variables, startDate, endDate };
      client.writeQuery({ query: GetAllActivitiesByDateDocument, variables, data: list.data });
    }
    setNow(later);
    // Not those whose dates stay as they are.
    if (isSameUTCDay) void Promise.allSettled([askPerformance()]);
    if (chosen.range) void Promise.allSettled([askWorkouts(), askList()]);
    return true;
  };

  // The list may have failed before the runner came here.
  const retryList = () => void (list.error && refetchList());
  useOnReturn(() => {
    if (startsNewDay()) return;
    retryList();
    void refetchSummaries();
  });
  useOnForeground({
    waitTime: 0,
    onForeground: () => void (startsNewDay() || Promise.all([refetchList(), refetchSummaries()])),
  });

  // Totals that have changed tell of activities that came or went elsewhere: a planned run, a watch, another phone.
  const page = list.data?.getAllActivitiesByDate;
  const months = performanceData?.getPreviousMonthlySummaries ?? undefined;
  useOnChange(months, (before) => {
    const since = findFirstChange(before, months ?? []);
    if (since === undefined) return;
    // The first page alone would miss an older one, among the rows that the runner has scrolled to.
    const rowsSince = page?.activities?.filter((each) => (each?.createdOn ?? since) >= since).length ?? 0;
    void Promise.allSettled([list.fetchMore({ variables: { nextToken: null, limit: rowsSince + FIRST_PAGE } })]);
    void client.refetch(['GetAchievementsAndMetrics']);
  });

  // Past the query, which would draw the whole screen anew, in the middle of a scroll, only to tell that it is loading.
  const fetchPage = async (next: { nextToken: string; limit: number }) => {
    const request = { query: GetAllActivitiesByDateDocument, variables: { ...list.variables, ...next } };
    const { data } = await client.query({ ...request, fetchPolicy: 'no-cache', errorPolicy: 'none' });
    if (data) client.writeQuery({ ...request, data });
  };

  const setActiveFilters = (filters: Filters) => {
    const options = getFilterOptions(filters, now, profile?.createdOn);
    setChosen({ filters, range: calculateDateRangeFromFilters(filters, options, now) });
  };
  const clearDateFilters = () =>
    setChosen((old) =>
      old.filters.Year.length || old.filters.Month.length ? { filters: { ...old.filters, Year: [], Month: [] } } : old,
    );

  return {
    now,
    profile,
    unit,
    performanceData,
    isLoading: performance.loading && !performanceData,
    summaryData,
    list: {
      activities: page?.activities,
      nextToken: page?.nextToken,
      loading: list.loading,
      failed: !!list.error,
      fetchPage,
    },
    refetchList,
    refetchSummaries,
    filters: getFilterOptions(chosen.filters, now, profile?.createdOn),
    activeFilters: chosen.filters,
    setActiveFilters,
    clearDateFilters,
  };
}
