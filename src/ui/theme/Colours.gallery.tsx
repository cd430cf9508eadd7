import { View } from 'react-native';

import { AppText } from '@/ui/AppText';
import type { GalleryEntry } from '@/ui/gallery/types';

import { COLORS_V2, useThemeColors } from '.';

type Palette = { [name: string]: string | Palette };

function Swatches({ palette }: { palette: Palette }) {
  const colors = useThemeColors();
  return (
    <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 8 }}>
      {flatten(palette).map(([name, color]) => (
        <View key={name} style={{ width: 76 }}>
          <View
            style={{
              height: 32,
              borderRadius: 8,
              borderWidth: 1,
              borderColor: colors.porcelain.border,
              backgroundColor: color,
            }}
          />
          <AppText type="labelXs">{name}</AppText>
        </View>
      ))}
    </View>
  );
}

const flatten = (palette: Palette, prefix = ''): [string, string][] =>
  Object.entries(palette).flatMap(([name, value]) =>
    typeof value === 'string' ? [[prefix + name, value]] : flatten(value, `${prefix}${name}.`),
  );

export default {
  about: 'The theme’s colours, and those that are the same in both themes.',
  samples: {
    'Of the theme: useThemeColors()': function OfTheme() {
      return <Swatches palette={useThemeColors()} />;
    },
    'COLORS_V2.primary': () => <Swatches palette={COLORS_V2.primary} />,
    'COLORS_V2.secondary': () => <Swatches palette={COLORS_V2.secondary} />,
  },
} satisfies GalleryEntry;
