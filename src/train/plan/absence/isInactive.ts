import { dayOf, daysBetween } from '@/services/calendarDay';
import { today } from '@/services/today';

const LONG_BREAK_DAYS = 31;

/** Whether a runner was last active a month ago or longer. Who was never seen is new, not away. */
export const isInactive = (lastActive: number | null | undefined): boolean =>
  !!lastActive && daysBetween(dayOf(lastActive), today()) >= LONG_BREAK_DAYS;
