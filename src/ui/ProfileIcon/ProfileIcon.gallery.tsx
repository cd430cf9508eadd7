import { View } from 'react-native';

import type { GalleryEntry } from '@/ui/gallery/types';
import { SPACING } from '@/ui/theme';

import { ProfileIcon } from '.';

const picture =
  'data:image/svg+xml,' +
  encodeURIComponent(
    '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 1 1"><path fill="#5C92FF" d="M0 0h1v1H0z"/></svg>',
  );

function Sizes({ profileUri }: { profileUri?: string }) {
  return (
    <View style={{ flexDirection: 'row', alignItems: 'center', gap: SPACING.s16 }}>
      <ProfileIcon size="small" profileUri={profileUri} />
      <ProfileIcon profileUri={profileUri} />
      <ProfileIcon size="large" profileUri={profileUri} editImage onPress={() => {}} />
    </View>
  );
}

export default {
  about: 'A runner’s picture, in three sizes.',
  samples: {
    Picture: () => <Sizes profileUri={picture} />,
    'No picture': Sizes,
    'New picture on its way': () => <ProfileIcon size="large" profileUri={picture} editImage loading />,
  },
} satisfies GalleryEntry;
