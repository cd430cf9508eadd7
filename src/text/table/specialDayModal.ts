import { clock } from '@/platform/clock';

import { MEDIA } from '../constants/links';
import type { SpecialDay } from '../constants/plans';

interface Greeting {
  title: string;
  /** Address of an animated picture. */
  gif: string;
}

export const specialDayModal = {
  CHRISTMAS: { title: 'Merry Christmas from the Kelvo Team!', gif: `${MEDIA}/christmas.gif` },
  VALENTINES_DAY: {
    title: 'Roses are red\nViolets are blue\nWe love running\nAnd we love you too! ❤️',
    gif: `${MEDIA}/valentines.gif`,
  },
  NEW_YEARS_DAY: {
    get title() {
      const year = new Date(clock.now()).getFullYear();
      return `Happy New Year from the Kelvo Team!\n We hope you have a great ${year} and achieve all your running goals!`;
    },
    gif: `${MEDIA}/new-year.gif`,
  },
} satisfies Record<SpecialDay, Greeting>;
