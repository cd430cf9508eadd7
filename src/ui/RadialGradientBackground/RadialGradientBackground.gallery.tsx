import { View } from 'react-native';

import type { GalleryEntry } from '@/ui/gallery/types';
import { COLORS_V2, hexWithOpacity } from '@/ui/theme';

import { RadialGradientBackground } from '.';

const colors = [hexWithOpacity(COLORS_V2.primary.neptune, 0.5)];

export default {
  about: 'A soft glow behind a screen.',
  samples: {
    'As it comes': () => (
      <View style={{ height: 300 }}>
        <RadialGradientBackground />
      </View>
    ),
    'One colour into the background': () => (
      <View style={{ height: 160 }}>
        <RadialGradientBackground colors={colors} radialCenterX={40} radialCenterY={40} radiusSize={200} />
      </View>
    ),
  },
} satisfies GalleryEntry;
