import type { GalleryEntry } from '@/ui/gallery/types';

import { HeaderProgressBar } from '.';

export default {
  about: 'How far the runner is through a flow.',
  samples: {
    Start: () => <HeaderProgressBar progress={0} />,
    'Three quarters': () => <HeaderProgressBar progress={0.75} />,
  },
} satisfies GalleryEntry;
