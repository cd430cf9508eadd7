import type { GalleryEntry } from '@/ui/gallery/types';
import { getLocalImage } from '@/ui/localImages';

import { OverlappingImageCollection } from '.';

const images = [getLocalImage('RAVIK_PROFILE'), getLocalImage('ZUVO_PROFILE'), getLocalImage('MIRTO_PROFILE')];

export default {
  about: 'A few faces that stand for many.',
  samples: {
    Sizes: () => (
      <>
        <OverlappingImageCollection images={images} size="small" />
        <OverlappingImageCollection images={images} />
        <OverlappingImageCollection images={images} size="large" />
        <OverlappingImageCollection images={images} size="xLarge" />
      </>
    ),
  },
} satisfies GalleryEntry;
