import { useRef, useState } from 'react';
import { View } from 'react-native';

import { AppHorizontalFlatList, AppHorizontalFlatListHeaderWrapper } from '@/ui/AppHorizontalFlatList';
import { AppText } from '@/ui/AppText';
import type { GalleryEntry } from '@/ui/gallery/types';

import { Pager, type PagerHandle } from '.';

const [WIDTH, COUNT] = [280, 30];

function Chapters() {
  const pager = useRef<PagerHandle>(null);
  const [page, setPage] = useState(2);
  const goTo = (index: number) => {
    if (index < 0 || index >= COUNT) return;
    setPage(index);
    pager.current?.scrollToPage(index, true);
  };
  const chapter = (index: number) => (
    <AppHorizontalFlatListHeaderWrapper>
      <AppText type="titleSm">Chapter {index + 1}</AppText>
    </AppHorizontalFlatListHeaderWrapper>
  );
  return (
    <View style={{ width: WIDTH, height: 100 }}>
      <AppHorizontalFlatList
        onPressLeftIcon={() => goTo(page - 1)}
        onPressRightIcon={() => goTo(page + 1)}
        renderFlatList={
          <Pager ref={pager} count={COUNT} width={WIDTH} page={page} onSwiped={setPage} renderPage={chapter} />
        }
      />
    </View>
  );
}

export default {
  about: 'Many pages side by side, of which only those near the window exist.',
  samples: { 'In the frame with chevrons': Chapters },
} satisfies GalleryEntry;
