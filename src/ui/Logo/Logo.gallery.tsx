import { View } from 'react-native';

import type { GalleryEntry } from '@/ui/gallery/types';
import { SPACING, useThemeColors } from '@/ui/theme';

import { Logo, LogoTile } from '.';

const Name = () => <Logo color={useThemeColors().codBlack} />;

const Tiles = () => (
  <View style={{ flexDirection: 'row', alignItems: 'center', gap: SPACING.s16 }}>
    <LogoTile />
    <LogoTile size={64} />
  </View>
);

export default {
  about: 'The app’s name and its icon.',
  samples: { Logo: Name, LogoTile: Tiles },
} satisfies GalleryEntry;
