import { useState } from 'react';

import { AppText } from '@/ui/AppText';
import type { GalleryEntry } from '@/ui/gallery/types';
import { Icon } from '@/ui/Icon';

import { LongPressButton } from '.';

function Sample({ shouldCenter }: { shouldCenter?: boolean }) {
  const [count, setCount] = useState(0);
  return (
    <>
      <LongPressButton
        text="Hold to Finish"
        shouldCenter={shouldCenter}
        baseIcon={shouldCenter ? undefined : <Icon name="stop" size={22} />}
        onFinish={() => setCount(count + 1)}
      />
      <AppText type="bodyXs">Finished {count} times</AppText>
    </>
  );
}

export default {
  about: 'For what must not happen by accident: it runs only once the button has been held.',
  samples: { 'Try it': Sample, Centred: () => <Sample shouldCenter /> },
} satisfies GalleryEntry;
