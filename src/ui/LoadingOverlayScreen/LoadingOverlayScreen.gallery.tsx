import { useState } from 'react';

import { clock } from '@/platform/clock';
import { AppButton } from '@/ui/AppButton';
import type { GalleryEntry } from '@/ui/gallery/types';

import { LoadingOverlayScreen } from '.';

function SlowSave() {
  const [isSaving, setIsSaving] = useState(false);
  const save = () => {
    setIsSaving(true);
    clock.setTimeout(() => setIsSaving(false), 3000);
  };
  return (
    <>
      <AppButton type="secondary" size="small" onPress={save}>
        Save for three seconds
      </AppButton>
      <LoadingOverlayScreen isOpen={isSaving} />
    </>
  );
}

export default {
  about: 'Covers the app with a filling ring while something is saved.',
  samples: { 'Press to open': SlowSave },
} satisfies GalleryEntry;
