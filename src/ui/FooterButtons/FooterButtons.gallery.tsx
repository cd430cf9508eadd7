import type { ComponentProps } from 'react';
import { View } from 'react-native';

import { useFontScale } from '@/platform/textSize';
import { AppButton } from '@/ui/AppButton';
import type { GalleryEntry } from '@/ui/gallery/types';

import { FooterButtons } from '.';

function Sample({ height, ...props }: { height: number } & ComponentProps<typeof FooterButtons>) {
  const fontScale = useFontScale();
  return (
    <View style={{ height: height * fontScale, marginHorizontal: -16 }}>
      <FooterButtons {...props} />
    </View>
  );
}

const next = <AppButton type="primary">Continue</AppButton>;

export default {
  about: 'Pins a screen’s main actions to the bottom edge.',
  samples: {
    'One action': () => <Sample height={90} row1={next} />,
    'A note and two actions': () => (
      <Sample
        height={170}
        label="You can change this later"
        row1={next}
        row2={<AppButton type="text">Skip</AppButton>}
      />
    ),
    'With shadow': () => <Sample height={160} shadow row1={next} row2={<AppButton type="secondary">Skip</AppButton>} />,
  },
} satisfies GalleryEntry;
