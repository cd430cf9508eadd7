import type { GalleryEntry } from '@/ui/gallery/types';

import { AppErrorScreen } from '.';

export default {
  about: 'Stands in for a screen that couldn’t load.',
  samples: {
    'Can be tried again': () => <AppErrorScreen onPressRefresh={() => {}} />,
    'Own words': () => <AppErrorScreen title="No plan came" message="Write to us and we’ll build it." />,
  },
} satisfies GalleryEntry;
