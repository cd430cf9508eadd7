import { View } from 'react-native';

import { AppButton } from '@/ui/AppButton';
import { AppEmptyState } from '@/ui/AppEmptyState';
import { AppErrorScreen } from '@/ui/AppErrorScreen';
import type { GalleryEntry } from '@/ui/gallery/types';

import { LoadedContent } from '.';

export default {
  about: 'A screen’s content while it loads, once it is there, or after a failure (AppErrorScreen, AppEmptyState).',
  samples: {
    Loading: () => (
      <View style={{ height: 100 }}>
        <LoadedContent data={null} loading>
          {() => null}
        </LoadedContent>
      </View>
    ),
    Failed: () => <AppErrorScreen onPressRefresh={() => {}} />,
    Empty: () => (
      <AppEmptyState icon="shoe" title="No shoes yet" message="Add a pair to see how far it has carried you.">
        <AppButton type="primary">Add shoes</AppButton>
      </AppEmptyState>
    ),
  },
} satisfies GalleryEntry;
