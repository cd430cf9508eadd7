import type { DaysOfWeek } from '@/api/enums';

import { DAYS_OF_WEEK_MAP } from '../constants/days';

const startDay = (isToday: boolean) => (isToday ? 'today' : 'tomorrow');

export const startDayConfirmation = {
  title: (isToday: boolean) => `Do you want your first run to be ${startDay(isToday)}?`,
  subtitle: (isToday: boolean, weekday: DaysOfWeek) =>
    `You selected for your plan to start ${startDay(isToday)} but your schedule currently doesn't allow your plan to start then. Do you want to schedule a run for ${DAYS_OF_WEEK_MAP[weekday]} for this week only?`,
  options: {
    yes: {
      title: 'Yes',
      info: (isToday: boolean) => `I can run ${startDay(isToday)}`,
    },
    no: {
      title: 'No',
      info: (isToday: boolean) => `I am not available to run ${startDay(isToday)}`,
    },
  },
  continueBtn: 'Continue',
};
