import { type BottomSheetModal, BottomSheetModalProvider } from '@gorhom/bottom-sheet';
import { useRef, useState } from 'react';
import { View } from 'react-native';

import { Cell } from '@/ui/Cell';
import type { GalleryEntry } from '@/ui/gallery/types';
import { ListSelectCard } from '@/ui/ListSelectCard';

import { ListSelectBottomSheet } from '.';

const COUNTRIES = ['Austria', 'Brazil', 'Canada', 'Denmark', 'France', 'Germany', 'Ghana', 'Ireland', 'Japan', 'Kenya'];

function Country() {
  const sheet = useRef<BottomSheetModal>(null);
  const [country, setCountry] = useState<string>();
  return (
    <>
      <Cell>
        <ListSelectCard title="Country" value={country} onPress={() => sheet.current?.present()} />
      </Cell>
      <ListSelectBottomSheet
        bottomSheetModalRef={sheet}
        title="Country"
        values={COUNTRIES}
        valueSelected={setCountry}
      />
    </>
  );
}

export default {
  about: 'One text out of a long list.',
  samples: {
    'Try it': () => (
      <View style={{ height: 440 }}>
        <BottomSheetModalProvider>
          <Country />
        </BottomSheetModalProvider>
      </View>
    ),
  },
} satisfies GalleryEntry;
