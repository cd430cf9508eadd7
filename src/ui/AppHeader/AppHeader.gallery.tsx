import { NavigationContainer, NavigationIndependentTree } from '@react-navigation/native';
import { type ComponentProps, type ReactNode, useState } from 'react';
import { View } from 'react-native';

import { AppBackButton } from '@/ui/AppBackButton';
import { AppHeaderButton } from '@/ui/AppHeaderButton';
import type { GalleryEntry } from '@/ui/gallery/types';
import { HeaderFeedProvider } from '@/ui/headerFeed';
import { Icon } from '@/ui/Icon';
import { SPACING } from '@/ui/theme';

import { AppHeader } from '.';

function InApp({ children }: { children: ReactNode }) {
  const [feed] = useState({ unseenNotifications: 3, activeActionCards: 2, unsyncedWorkouts: 1 });
  return (
    <NavigationIndependentTree>
      <NavigationContainer>
        <HeaderFeedProvider value={feed}>
          <View style={{ marginHorizontal: -SPACING.s16 }}>{children}</View>
        </HeaderFeedProvider>
      </NavigationContainer>
    </NavigationIndependentTree>
  );
}

const Sample = (props: ComponentProps<typeof AppHeader>) => (
  <InApp>
    <AppHeader {...props} />
  </InApp>
);

export default {
  about: 'The bar at the top of the signed-in screens, with its buttons (AppHeaderButton, AppBackButton).',
  samples: {
    Screen: () => <Sample headerLeft="back" headerTitle="Connected Apps" scrollSeparator />,
    'Tab root': () => <Sample showNotificationIcon headerTitle="Today" showStatus showProfileIcon />,
    Flow: () => <Sample headerLeft="back" progress={0.4} />,
    Modal: () => <Sample headerTitle="A title that is longer than the room for it" headerRight="close" />,
    Buttons: () => (
      <InApp>
        <View
          style={{
            flexDirection: 'row',
            flexWrap: 'wrap',
            alignItems: 'center',
            gap: SPACING.s8,
            paddingHorizontal: SPACING.s8,
          }}
        >
          <AppBackButton />
          <AppBackButton type="close" title="Close" />
          <AppHeaderButton type="share" />
          <AppHeaderButton type="support" />
          <AppHeaderButton type="present" />
          <AppHeaderButton type="custom" aria-label="Settings" customIcon={<Icon name="settings" />} />
        </View>
      </InApp>
    ),
  },
} satisfies GalleryEntry;
