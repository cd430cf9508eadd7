import { View } from 'react-native';

import { AppText } from '@/ui/AppText';
import type { GalleryEntry } from '@/ui/gallery/types';
import { SPACING } from '@/ui/theme';

import { AppTabView } from '.';

function Sample({ lastDisabled = false }) {
  const tabs = ['Workouts', 'Performance', 'Photos'].map((title, index) => ({
    tabBarItem: { title, disabled: lastDisabled && index === 2 },
    component: (
      <AppText type="bodyMd" style={{ padding: SPACING.s24 }}>
        {title} come here
      </AppText>
    ),
  }));
  return (
    <View style={{ height: 120 }}>
      <AppTabView tabs={tabs} tabWidth={328} />
    </View>
  );
}

export default {
  about: 'Pages side by side, to be swiped or chosen by their titles.',
  samples: { 'Try it': Sample, 'Last tab disabled': () => <Sample lastDisabled /> },
} satisfies GalleryEntry;
