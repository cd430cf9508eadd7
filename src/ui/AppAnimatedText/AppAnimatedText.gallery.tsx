import { View } from 'react-native';
import { useFrameCallback, useSharedValue } from 'react-native-reanimated';

import { FormattedDurationLabel } from '@/ui/FormattedDurationLabel';
import type { GalleryEntry } from '@/ui/gallery/types';

import { AppAnimatedText } from '.';

function Stopwatch() {
  const text = useSharedValue('0.0');
  useFrameCallback(({ timeSinceFirstFrame }) => text.set((timeSinceFirstFrame / 1000).toFixed(1)));
  return <AppAnimatedText type="titleXl" text={text} />;
}

const Duration = ({ duration }: { duration: string }) => (
  <View style={{ flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center' }}>
    <FormattedDurationLabel duration={duration} />
  </View>
);

export default {
  about: 'A text that can change every frame. FormattedDurationLabel is a plain one with a clock.',
  samples: {
    AppAnimatedText: Stopwatch,
    FormattedDurationLabel: () => <Duration duration="45 min" />,
    'A range': () => <Duration duration="45 min-1 hr 10 min" />,
  },
} satisfies GalleryEntry;
