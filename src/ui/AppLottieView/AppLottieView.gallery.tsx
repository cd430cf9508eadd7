import { View } from 'react-native';

import { AppText } from '@/ui/AppText';
import type { GalleryEntry } from '@/ui/gallery/types';
import { useTheme } from '@/ui/theme';

import { AppLottie, AppLottieView, getLottie } from '.';

function Animations() {
  const theme = useTheme();
  return (
    <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 8 }}>
      {Object.values(AppLottie).map((name) => (
        <View key={name} style={{ width: 104 }}>
          <AppLottieView source={getLottie(theme, name)} style={{ height: 104 }} />
          <AppText type="labelXs">{name}</AppText>
        </View>
      ))}
    </View>
  );
}

export default {
  about: 'Every packaged animation, by its name in AppLottie.',
  samples: { Animations },
} satisfies GalleryEntry;
