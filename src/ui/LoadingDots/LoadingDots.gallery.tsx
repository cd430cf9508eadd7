import { View } from 'react-native';

import type { GalleryEntry } from '@/ui/gallery/types';
import { COLORS_V2 } from '@/ui/theme';

import { LoadingDots } from '.';

export default {
  about: 'Something is on its way: in lists, buttons and over whole screens.',
  samples: {
    'Its own colour, and another': () => (
      <View style={{ flexDirection: 'row', gap: 24 }}>
        <LoadingDots />
        <LoadingDots color={COLORS_V2.primary.burntSienna} />
      </View>
    ),
  },
} satisfies GalleryEntry;
