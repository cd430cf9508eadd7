import { StyleSheet, View } from 'react-native';

import { AppImage, type AppImageProps } from '@/ui/AppImage';
import { useThemeColors } from '@/ui/theme';

const SIZES = {
  small: { side: 20, borderWidth: 1 },
  medium: { side: 30, borderWidth: 1 },
  large: { side: 40, borderWidth: 1 },
  xLarge: { side: 48, borderWidth: 2 },
};

interface OverlappingImageCollectionProps {
  images: readonly AppImageProps['source'][];
  size?: keyof typeof SIZES;
  /** Colour of the rings; the text's unless given. */
  borderOverride?: string;
}

/** Round portraits in a row, each half over the one before. */
export function OverlappingImageCollection({
  images,
  size = 'medium',
  borderOverride,
}: OverlappingImageCollectionProps) {
  const { codBlack } = useThemeColors();
  const { side, borderWidth } = SIZES[size];
  const circle = { width: side, height: side, borderRadius: side / 2 };
  return (
    <View aria-hidden style={styles.row}>
      {images.map((source, i) => (
        <View key={i} style={[circle, i > 0 && { marginLeft: -side / 2 }]}>
          {source && (
            <AppImage source={source} style={[circle, { borderWidth, borderColor: borderOverride ?? codBlack }]} />
          )}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', justifyContent: 'center' } });
