import { useRef, useState } from 'react';
import { type HostInstance, View } from 'react-native';

import { AppButton } from '@/ui/AppButton';
import type { GalleryEntry } from '@/ui/gallery/types';

import { PopupMenu } from '.';

function Seasons() {
  const anchor = useRef<HostInstance>(null);
  const [isOpen, setIsOpen] = useState(false);
  const [season, setSeason] = useState('Spring');
  const entries = ['Spring', 'Summer', 'Autumn'].map((text) => ({ key: text, text, onPress: () => setSeason(text) }));
  return (
    <View ref={anchor} collapsable={false}>
      <AppButton type="secondary" size="small" onPress={() => setIsOpen(true)}>
        {season}
      </AppButton>
      <PopupMenu isOpen={isOpen} onClose={() => setIsOpen(false)} anchor={anchor} label="Seasons" entries={entries} />
    </View>
  );
}

export default {
  about: 'A list of choices that drops from a title.',
  samples: { 'Press to open': Seasons },
} satisfies GalleryEntry;
