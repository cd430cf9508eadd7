import { useState } from 'react';

import { clock } from '@/platform/clock';
import { AppButton } from '@/ui/AppButton';
import type { GalleryEntry } from '@/ui/gallery/types';

import { LoadingModal } from '.';

function ThreeSeconds() {
  const [isOpen, setIsOpen] = useState(false);
  return (
    <>
      <AppButton type="secondary" size="small" onPress={() => setIsOpen(true)}>
        Open for three seconds
      </AppButton>
      <LoadingModal
        isOpen={isOpen}
        text="Changing the theme"
        onOpen={() => clock.setTimeout(() => setIsOpen(false), 3000)}
      />
    </>
  );
}

export default {
  about: 'Covers the app while the runner must wait.',
  samples: { 'Press to open': ThreeSeconds },
} satisfies GalleryEntry;
