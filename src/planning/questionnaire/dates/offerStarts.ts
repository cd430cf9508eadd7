/*
 * Works out which start days a new plan can offer and which of them is chosen at first. Without a
 * race the quick starts are returned as they are; with one, they and the recommended lengths are
 * cut down to the allowed window. What is left decides the first choice, and that in turn helps
 * decide whether a custom day can be picked.
 */
import type { CalendarDay } from '@/services/calendarDay';
import type { Themes } from '@/ui/theme';

import { V2_PLAN_LENGTH_RANGE } from '../planModel';
import { addWeeks } from './days';
import {
  anchorOf,
  createLengthInfoMap,
  createQuickStarts,
  determineDefaultStartDate,
  filterOptionsByStartEndDates,
  generatePlanLengthOptions,
  getFilteredDayOptions,
  getMaxStartBounds,
  getMinStartBounds,
  type StartWindow,
} from './startDateRules';
import type { StartOffer } from './useStartChoice';

interface NewPlan {
  today: CalendarDay;
  raceDate?: CalendarDay;
  distanceGoal?: number;
  window?: StartWindow;
  theme: Themes;
}

/** The starts that a new plan can have. */
export function offerStarts({ today, raceDate, distanceGoal, window, theme }: NewPlan): StartOffer {
  // Also the fallback when a race leaves no start at all; customDays is then undefined.
  const now = { choice: 'now', day: today } as const;
  const min = getMinStartBounds(window);
  if (!raceDate)
    return { quickStarts: createQuickStarts(today), recommended: [], customDays: { min }, preselected: now };

  const anchor = anchorOf(raceDate);
  const lengthInfoMap = createLengthInfoMap(anchor);
  const allowed = <Start extends { day: CalendarDay }>(starts: Start[]) =>
    filterOptionsByStartEndDates(starts, window?.min, window?.max);
  const quickStarts = allowed(getFilteredDayOptions(createQuickStarts(today), raceDate));
  const recommended = allowed(generatePlanLengthOptions(distanceGoal, theme, today, lengthInfoMap));

  // The usual start may not be among those that are left.
  const usual = determineDefaultStartDate({
    startDate: today,
    endDate: raceDate,
    lengthInfoMap,
    raceDistance: distanceGoal,
  });
  // The choice is called now even if today was filtered out and its day is a later quick start.
  const soonest = quickStarts[0] && { value: 'now' as const, day: quickStarts[0].day };
  const medium = recommended.find(({ value }) => value === 'medium');
  // One week less than the shortest length, counted back from the anchor: a minimum of 6 would
  // give 5 weeks.
  const latestCustomStart = addWeeks(anchor, 1 - V2_PLAN_LENGTH_RANGE.min);
  const mayStartLater = latestCustomStart > today;
  // A far race may ask more weeks of this runner than any recommended plan has.
  const latest =
    mayStartLater && window?.max && window.max > today ? { value: 'custom' as const, day: window.max } : undefined;
  // Now goes first only if the usual start is today, otherwise medium does. With neither left, the
  // first remaining recommendation is taken, then the last allowed day.
  const first = (usual === today ? (soonest ?? medium) : (medium ?? soonest)) ?? recommended[0] ?? latest;

  return {
    quickStarts,
    recommended,
    customDays: first && mayStartLater ? { min, max: getMaxStartBounds(true, latestCustomStart, window) } : undefined,
    preselected: first ? { choice: first.value, day: first.day } : now,
  };
}
