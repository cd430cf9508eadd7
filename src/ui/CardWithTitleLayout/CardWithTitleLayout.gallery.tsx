import { AppText } from '@/ui/AppText';
import type { GalleryEntry } from '@/ui/gallery/types';

import { CardWithTitleLayout } from '.';

export default {
  about: 'A card under a title, which slides in after its screen has opened.',
  samples: {
    'With a note': () => (
      <CardWithTitleLayout headerText="Best efforts" footerText="Pauses count.">
        <AppText>5K in 24m 10s</AppText>
      </CardWithTitleLayout>
    ),
  },
} satisfies GalleryEntry;
