import { useState } from 'react';
import { View } from 'react-native';

import { AppButton } from '@/ui/AppButton';
import { AppConfettiCannon } from '@/ui/AppConfettiCannon';
import { FullScreenVideoSkeleton } from '@/ui/FullScreenVideoSkeleton';
import type { GalleryEntry } from '@/ui/gallery/types';
import { useThemeColors } from '@/ui/theme';

import { AppLoadingCircle } from '.';

const Ring = () => <AppLoadingCircle color={useThemeColors().burntSienna} />;

function Confetti() {
  const [isOn, setIsOn] = useState(false);
  return (
    <View style={{ height: 160 }}>
      <AppButton type="secondary" size="small" onPress={() => setIsOn(true)}>
        Celebrate
      </AppButton>
      <AppConfettiCannon startConfetti={isOn} />
    </View>
  );
}

export default {
  about: 'For waiting and for celebrating: AppLoadingCircle, FullScreenVideoSkeleton and AppConfettiCannon.',
  samples: {
    AppLoadingCircle: Ring,
    FullScreenVideoSkeleton: () => (
      <View style={{ height: 200 }}>
        <FullScreenVideoSkeleton />
      </View>
    ),
    AppConfettiCannon: Confetti,
  },
} satisfies GalleryEntry;
