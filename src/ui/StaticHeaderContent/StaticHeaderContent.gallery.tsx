import { View } from 'react-native';

import { AppHeaderInfoButton } from '@/ui/AppHeaderInfoButton';
import { AppText } from '@/ui/AppText';
import type { GalleryEntry } from '@/ui/gallery/types';
import { SPACING } from '@/ui/theme';
import { TitleWithProfileIcon } from '@/ui/TitleWithProfileIcon';

import { StaticHeaderContent } from '.';

export default {
  about: 'The head of a tab. AppHeaderInfoButton explains the title beside it.',
  samples: {
    StaticHeaderContent: () => (
      <StaticHeaderContent
        title="Activities"
        onPress={() => {}}
        secondaryButtonOnPress={() => {}}
        secondaryButtonCallout
      />
    ),
    TitleWithProfileIcon: () => <TitleWithProfileIcon title="Your plan" onPressProfile={() => {}} />,
    AppHeaderInfoButton: () => (
      <View style={{ flexDirection: 'row', alignItems: 'center', gap: SPACING.s4 }}>
        <AppText type="titleSm">Estimated race time</AppText>
        <AppHeaderInfoButton infoText="What you could run today, judged by your last weeks." iconSize={20} />
      </View>
    ),
  },
} satisfies GalleryEntry;
