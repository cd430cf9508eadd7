import { dayOf, daysBetween } from '@/services/calendarDay';
import { useToday } from '@/services/hooks/useToday';

const LONG_BREAK_DAYS = 31;

/** Whether a runner was last active a month ago or longer. Who was never seen is new, not away. */
export function useIsInactive(lastActive: number | null | undefined): boolean {
  const today = useToday();
  return !!lastActive && daysBetween(dayOf(lastActive), today) >= LONG_BREAK_DAYS;
}
