import type { CalendarDay } from '@/services/calendarDay';
import type { Themes } from '@/ui/theme';

import { addWeeks, later, type Range } from '../../questionnaire/dates/days';
import {
  anchorOf,
  createLengthInfoMap,
  createQuickStarts,
  filterOptionsByStartEndDates,
  generatePlanLengthOptions,
  getFilteredDayOptions,
} from '../../questionnaire/dates/startDateRules';
import type { StartOffer } from '../../questionnaire/dates/useStartChoice';

interface ExistingPlan {
  today: CalendarDay;
  existingStartDate: CalendarDay;
  existingEndDate: CalendarDay;
  distanceGoal: number;
  /** In weeks. */
  lengths: Range<number>;
  theme: Themes;
}

/** The starts that a plan can be moved to while its end stays. */
export function offerOtherStarts(plan: ExistingPlan): StartOffer {
  const { today, existingStartDate, existingEndDate, distanceGoal, lengths, theme } = plan;
  const anchor = anchorOf(existingEndDate);
  const earliest = addWeeks(anchor, -lengths.max);
  const latest = addWeeks(anchor, -lengths.min);
  const allowed = <Start extends { day: CalendarDay }>(starts: Start[]) =>
    filterOptionsByStartEndDates(starts, earliest, anchor, lengths);

  return {
    quickStarts: allowed(getFilteredDayOptions(createQuickStarts(today), existingEndDate)),
    recommended: allowed(generatePlanLengthOptions(distanceGoal, theme, today, createLengthInfoMap(anchor))),
    customDays: latest > today ? { min: later(today, earliest), max: latest } : undefined,
    preselected: { choice: 'custom', day: existingStartDate },
  };
}
