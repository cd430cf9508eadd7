import type { GalleryEntry } from '@/ui/gallery/types';

import { PageTitle } from '.';

export default {
  about: 'The large heading at the top of a question or form.',
  samples: { Plain: () => <PageTitle>What’s your running ability?</PageTitle> },
} satisfies GalleryEntry;
