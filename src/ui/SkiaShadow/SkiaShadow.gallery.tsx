import { View } from 'react-native';

import { AppText } from '@/ui/AppText';
import type { GalleryEntry } from '@/ui/gallery/types';
import { SPACING, useThemeColors } from '@/ui/theme';

import { SkiaShadow, type SkiaShadowType } from '.';

function Sample({ type }: { type: SkiaShadowType }) {
  const { white } = useThemeColors();
  return (
    <SkiaShadow type={type} canvasRadius={SPACING.s12}>
      <View style={{ padding: SPACING.s24, borderRadius: SPACING.s12, backgroundColor: white }}>
        <AppText type="bodySm">{type}</AppText>
      </View>
    </SkiaShadow>
  );
}

export default {
  about: 'A soft shadow around a card, bubble, footer or dialog.',
  samples: {
    Card: () => <Sample type="card" />,
    'Chat bubble': () => <Sample type="chatBubble" />,
    Footer: () => <Sample type="footer" />,
    Modal: () => <Sample type="modal" />,
  },
} satisfies GalleryEntry;
