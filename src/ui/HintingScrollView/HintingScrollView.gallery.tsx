import { View } from 'react-native';

import { AppText } from '@/ui/AppText';
import type { GalleryEntry } from '@/ui/gallery/types';

import { HintingScrollView } from '.';

export default {
  about: 'Shows that more lies below the edge, where a screen’s buttons cut its content off.',
  samples: {
    'Longer than its place': () => (
      <View style={{ height: 140 }}>
        <HintingScrollView>
          <AppText type="bodyMd">{'Most of your runs should feel easy. '.repeat(12)}</AppText>
        </HintingScrollView>
      </View>
    ),
  },
} satisfies GalleryEntry;
