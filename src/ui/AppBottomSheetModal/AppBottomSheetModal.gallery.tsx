import { type BottomSheetModal, BottomSheetModalProvider, BottomSheetView } from '@gorhom/bottom-sheet';
import { useRef } from 'react';
import { View } from 'react-native';

import { AppButton } from '@/ui/AppButton';
import { AppText } from '@/ui/AppText';
import { AppTextInput } from '@/ui/AppTextInput';
import type { GalleryEntry } from '@/ui/gallery/types';

import { AppBottomSheetModal } from '.';

function Rename() {
  const sheet = useRef<BottomSheetModal>(null);
  return (
    <>
      <AppButton type="secondary" size="small" onPress={() => sheet.current?.present()}>
        Open the sheet
      </AppButton>
      <AppBottomSheetModal ref={sheet} aria-label="Name your run">
        <BottomSheetView style={{ padding: 16, gap: 16 }}>
          <AppText type="titleMd">Name your run</AppText>
          <AppTextInput isBottomSheet title="Name" defaultValue="Morning run" />
          <AppButton onPress={() => sheet.current?.dismiss()}>Save</AppButton>
        </BottomSheetView>
      </AppBottomSheetModal>
    </>
  );
}

export default {
  about: 'Slides menus, pickers and small forms up from the bottom edge.',
  samples: {
    'As high as its content': () => (
      <View style={{ height: 340 }}>
        <BottomSheetModalProvider>
          <Rename />
        </BottomSheetModalProvider>
      </View>
    ),
  },
} satisfies GalleryEntry;
