import { Animated } from 'react-native';

import type { GalleryEntry } from '@/ui/gallery/types';

import { PageDots } from '.';

const between = new Animated.Value(130);

export default {
  about: 'Shows which of the pages side by side is in front, and follows the finger.',
  samples: { 'From the second to the third': () => <PageDots count={4} pageWidth={100} offset={between} /> },
} satisfies GalleryEntry;
