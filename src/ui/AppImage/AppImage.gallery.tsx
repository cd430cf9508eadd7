import { View } from 'react-native';

import { AppText } from '@/ui/AppText';
import type { GalleryEntry } from '@/ui/gallery/types';
import { AppLocalImage, getLocalImage } from '@/ui/localImages';

import { AppImage } from '.';

export default {
  about: 'Every packaged picture, by its name in AppLocalImage.',
  samples: {
    Pictures: () => (
      <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 8 }}>
        {Object.values(AppLocalImage).map((name) => (
          <View key={name} style={{ width: 104 }}>
            <AppImage source={getLocalImage(name)} contentFit="contain" style={{ height: 104 }} />
            <AppText type="labelXs">{name}</AppText>
          </View>
        ))}
      </View>
    ),
  },
} satisfies GalleryEntry;
