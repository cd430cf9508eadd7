import { useSharedValue } from 'react-native-reanimated';

import type { GalleryEntry } from '@/ui/gallery/types';

import { PageDots } from '.';

const Between = () => <PageDots count={4} pageWidth={100} offset={useSharedValue(130)} />;

export default {
  about: 'Shows which of the pages side by side is in front, and follows the finger.',
  samples: { 'From the second to the third': Between },
} satisfies GalleryEntry;
