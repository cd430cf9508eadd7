import type { GalleryEntry } from '@/ui/gallery/types';
import { useThemeColors } from '@/ui/theme';

import { AnimatedTipText } from '.';

function Stages() {
  const texts = ['Looking at your answers', 'Choosing your workouts', 'Setting your paces'];
  return <AnimatedTipText loop texts={texts} textColor={useThemeColors().codBlack} />;
}

export default {
  about: 'Short texts that take turns in one place.',
  samples: { 'Without end': Stages },
} satisfies GalleryEntry;
