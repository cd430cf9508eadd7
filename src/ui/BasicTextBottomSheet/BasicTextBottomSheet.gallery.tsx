import { type BottomSheetModal, BottomSheetModalProvider } from '@gorhom/bottom-sheet';
import { useRef } from 'react';
import { View } from 'react-native';

import { AppButton } from '@/ui/AppButton';
import type { GalleryEntry } from '@/ui/gallery/types';

import { BasicTextBottomSheet } from '.';

function Explanation() {
  const sheet = useRef<BottomSheetModal>(null);
  return (
    <View style={{ height: 300 }}>
      <BottomSheetModalProvider>
        <AppButton type="secondary" size="small" onPress={() => sheet.current?.present()}>
          What is cadence?
        </AppButton>
        <BasicTextBottomSheet
          bottomSheetModalRef={sheet}
          title="Cadence"
          text="The steps you take in a minute."
          dismissText="Got it"
        />
      </BottomSheetModalProvider>
    </View>
  );
}

export default {
  about: 'A title and a few sentences in a sheet, with a button that closes it.',
  samples: { Explanation },
} satisfies GalleryEntry;
