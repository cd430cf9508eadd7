import { View } from 'react-native';

import { AppText } from '@/ui/AppText';
import type { GalleryEntry } from '@/ui/gallery/types';
import { useThemeColors } from '@/ui/theme';

import { Icon, iconNames } from '.';

function Icons() {
  const colors = useThemeColors();
  return (
    <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 8 }}>
      {iconNames.map((name) => (
        <View key={name} style={{ width: 58, alignItems: 'center' }}>
          <Icon name={name} color={colors.codBlack} />
          <AppText type="labelXs" textAlign="center" allowFontScaling={false}>
            {name}
          </AppText>
        </View>
      ))}
    </View>
  );
}

export default {
  about: 'Every icon by its name, in any single colour.',
  samples: { Icons },
} satisfies GalleryEntry;
