import { View } from 'react-native';

import type { GalleryEntry } from '@/ui/gallery/types';
import { COLORS_V2 } from '@/ui/theme';

import { PremiumGradient } from '.';

const { neptune, burntSienna } = COLORS_V2.primary;

export default {
  about: 'The accent colours from corner to corner, behind cards, headers and buttons.',
  samples: {
    'The theme’s own, and a custom one': () => (
      <View style={{ gap: 8 }}>
        <View style={{ height: 80 }}>
          <PremiumGradient style={{ borderRadius: 12 }} />
        </View>
        <View style={{ height: 80 }}>
          <PremiumGradient
            style={{ borderRadius: 12 }}
            customGradientConfiguration={{ colors: [neptune, burntSienna], start: { x: 0, y: 0 }, end: { x: 1, y: 0 } }}
          />
        </View>
      </View>
    ),
  },
} satisfies GalleryEntry;
