import type { GalleryEntry } from '@/ui/gallery/types';

import { ScrollSeparator } from '.';

export default {
  about: 'The line that lifts a header from the content scrolled under it.',
  samples: { Shown: () => <ScrollSeparator /> },
} satisfies GalleryEntry;
