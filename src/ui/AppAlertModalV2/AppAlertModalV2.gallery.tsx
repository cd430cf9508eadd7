import { type ReactNode, useState } from 'react';
import { View } from 'react-native';

import { AppButton } from '@/ui/AppButton';
import type { GalleryEntry } from '@/ui/gallery/types';
import { AppLocalImage, getLocalImage } from '@/ui/localImages';

import { AppAlertModalV2 } from '.';
import type { AppAlertModalV2Props } from './types';

function Opener({ name, children, ...alert }: { name: string; children?: ReactNode } & Partial<AppAlertModalV2Props>) {
  const [isOpen, setIsOpen] = useState(false);
  const close = () => setIsOpen(false);
  return (
    <>
      <AppButton type="secondary" size="small" onPress={() => setIsOpen(true)}>
        {name}
      </AppButton>
      <AppAlertModalV2
        {...alert}
        isOpen={isOpen}
        onClose={close}
        confirmBtn={alert.confirmBtn && { ...alert.confirmBtn, onPress: close }}
      >
        {children}
      </AppAlertModalV2>
    </>
  );
}

export default {
  about: 'The dialog of the app: confirmations, warnings, errors, small choices.',
  samples: {
    'Press to open': () => (
      <View style={{ gap: 8 }}>
        <Opener
          name="Warning"
          type="WARNING"
          title="Leave this run?"
          message="Your run so far is kept on this phone. You can save it later from your activities."
          confirmBtn={{ text: 'Leave' }}
          secondaryBtn={{ text: 'Keep running' }}
        />
        <Opener
          name="Picture"
          title="Two runs, one day"
          headerImageSource={getLocalImage(AppLocalImage.WELCOME_2)}
          message="**Move** the long run to Sunday, or skip the easy one."
          markdownMessage
          confirmBtn={{ text: 'Move it', type: 'action' }}
        />
        <Opener
          name="Choices at the bottom"
          alignment="BOTTOM"
          hideCloseBtn
          backgroundColorOverride="transparent"
          confirmBtn={{ text: 'Edit' }}
          secondaryBtn={{ text: 'Delete', type: 'errorOutline' }}
        />
        <Opener
          name="More than fits"
          type="ERROR"
          title="Something went wrong"
          message={'Check your internet connection and try again. '.repeat(30)}
          confirmBtn={{ text: 'Try again' }}
        />
      </View>
    ),
  },
} satisfies GalleryEntry;
