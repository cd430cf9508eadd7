import { useState } from 'react';
import { View } from 'react-native';

import { AppText } from '@/ui/AppText';
import { Center } from '@/ui/Center';
import type { GalleryEntry } from '@/ui/gallery/types';
import { SPACING, useThemeColors } from '@/ui/theme';

import { Carousel } from '.';

const RACES = ['5K', '10K', 'Half marathon'];

function Races() {
  const { neptune } = useThemeColors();
  const [index, setIndex] = useState(0);
  return (
    <View style={{ height: 220 }}>
      <Carousel width={328} index={index} setIndex={setIndex}>
        {RACES.map((race) => (
          <Center
            key={race}
            style={{ marginHorizontal: SPACING.s20, borderRadius: SPACING.s16, backgroundColor: neptune }}
          >
            <AppText type="titleMd">{race}</AppText>
          </Center>
        ))}
      </Carousel>
      <AppText type="bodyXs">Stopped at {RACES[index]}</AppText>
    </View>
  );
}

export default {
  about: 'Cards side by side, swiped one at a time.',
  samples: { 'Three races': Races },
} satisfies GalleryEntry;
