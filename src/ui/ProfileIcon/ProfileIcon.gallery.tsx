import { View } from 'react-native';

import type { GalleryEntry } from '@/ui/gallery/types';
import { AppLocalImage, getLocalImage } from '@/ui/localImages';
import { SPACING } from '@/ui/theme';

import { ProfileIcon } from '.';

const { uri: picture } = getLocalImage(AppLocalImage.ACCOUNT_1) as { uri: string };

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
