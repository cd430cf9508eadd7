import { View } from 'react-native';

import type { GalleryEntry } from '@/ui/gallery/types';
import { Icon } from '@/ui/Icon';

import { AppButton } from '.';
import { type AppButtonType, buttonLooks } from './looks';

const types = Object.keys(buttonLooks.light) as AppButtonType[];

export default {
  about: 'A labelled button in nine looks and three heights.',
  samples: {
    Looks: () => (
      <View style={{ gap: 8 }}>
        {types.map((type) => (
          <AppButton key={type} type={type}>
            {type}
          </AppButton>
        ))}
      </View>
    ),
    Disabled: () => (
      <View style={{ gap: 8 }}>
        {types.map((type) => (
          <AppButton key={type} type={type} disabled>
            {type}
          </AppButton>
        ))}
      </View>
    ),
    Loading: () => (
      <View style={{ gap: 8 }}>
        <AppButton loading>Save</AppButton>
        <AppButton type="action" loading>
          Save
        </AppButton>
      </View>
    ),
    'Sizes, icons and a badge': () => (
      <View style={{ gap: 8 }}>
        <AppButton size="small">small</AppButton>
        <AppButton iconLeft={<Icon name="plus" />} calloutText="New">
          medium
        </AppButton>
        <AppButton size="large" type="secondary">
          large, with a label that is too long for one line of a small phone
        </AppButton>
      </View>
    ),
  },
} satisfies GalleryEntry;
