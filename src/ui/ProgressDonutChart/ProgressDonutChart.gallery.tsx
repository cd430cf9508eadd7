import type { GalleryEntry } from '@/ui/gallery/types';
import { COLORS_V2 } from '@/ui/theme';

import { ProgressDonutChart } from '.';

export default {
  about: 'A ring that fills in proportion to a percentage.',
  samples: {
    'With a score': () => <ProgressDonutChart percent={61} score={612.6} />,
    'Open at the bottom, on a track': () => (
      <ProgressDonutChart percent={40} startDegree={90} gapPercentage={7} inactiveColor={COLORS_V2.primary.ashGrey} />
    ),
  },
} satisfies GalleryEntry;
