import type { GalleryEntry } from '@/ui/gallery/types';

import { LinkedText } from '.';

export default {
  about: 'A text whose web and mail addresses can be pressed. Rules of the caller make links of other parts.',
  samples: {
    Addresses: () => (
      <LinkedText type="bodySm">
        The course map is on https://www.kelvo.example/race/. Questions go to support@kelvo.example.
      </LinkedText>
    ),
  },
} satisfies GalleryEntry;
