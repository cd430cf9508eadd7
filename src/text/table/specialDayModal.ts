import { clock } from '@/platform/clock';

import type { SpecialDay } from '../constants/plans';

interface SpecialDayContent {
  title: string;
}

export const specialDayModal = {
  CHRISTMAS: { title: 'Merry Christmas from the Kelvo Team!' },
  VALENTINES_DAY: {
    title: 'Roses are red\nViolets are blue\nWe love running\nAnd we love you too! ❤️',
  },
  NEW_YEARS_DAY: {
    get title() {
      const year = new Date(clock.now()).getFullYear();
      return `Happy New Year from the Kelvo Team!\n We hope you have a great ${year} and achieve all your running goals!`;
    },
  },
} satisfies Record<SpecialDay, SpecialDayContent>;
