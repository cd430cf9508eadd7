import { useState } from 'react';

import { AppText } from '@/ui/AppText';
import type { GalleryEntry } from '@/ui/gallery/types';

import { AppSlider } from '.';

function Weeks() {
  const [weeks, setWeeks] = useState(12);
  return (
    <>
      <AppText type="bodyMd">{weeks} weeks</AppText>
      <AppSlider aria-label="Plan length" value={weeks} min={6} max={26} onChange={setWeeks} />
    </>
  );
}

export default {
  about: 'A whole number on a scale. Drag it, tap the track, or use the arrow keys.',
  samples: { Weeks },
} satisfies GalleryEntry;
