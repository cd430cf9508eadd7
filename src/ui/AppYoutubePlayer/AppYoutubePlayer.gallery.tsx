import type { GalleryEntry } from '@/ui/gallery/types';

import { AppYoutubePlayer } from '.';

export default {
  about: 'A video of the video-sharing service, as wide as its place.',
  samples: {
    Ready: () => <AppYoutubePlayer videoId="sample" />,
    Loading: () => <AppYoutubePlayer loading />,
  },
} satisfies GalleryEntry;
