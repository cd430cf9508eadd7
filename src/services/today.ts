import { clock } from '@/platform/clock';

import { type CalendarDay, dayOf } from './calendarDay';

/** The day on the runner's own calendar. */
export const today = (): CalendarDay => dayOf(clock.now());
