/*
 * Two gallery samples for the rounded button: a live row of race distances and a single pill
 * frozen partway through a countdown. The row keeps its choice in local state, so it reacts to
 * touches; the countdown pill is static.
 */
import { useState } from 'react';

import { AppPillGroup } from '@/ui/AppPillGroup';
import type { GalleryEntry } from '@/ui/gallery/types';
import { COLORS_V2 } from '@/ui/theme';

import { AppPill } from '.';

function Distances() {
  const [value, setValue] = useState('5');
  // The first character serves as value: '5', '1', 'H' and 'M'. They must stay distinct, or two
  // pills would show as chosen together.
  const options = ['5 km', '10 km', 'Half-Marathon', 'Marathon'].map((label) => ({ value: label.slice(0, 1), label }));
  return <AppPillGroup trackingId="Distance" value={value} setValue={setValue} options={options} minPillSize="small" />;
}

export default {
  about: 'Rounded buttons, alone or as a row of choices (AppPillGroup).',
  samples: {
    AppPillGroup: Distances,
    // The alpha suffix on the background lets the fill drawn behind it show through.
    Countdown: () => (
      <AppPill
        text="Stop alarm"
        textColor={COLORS_V2.primary.white}
        minSize="large"
        borderColor={COLORS_V2.secondary.red}
        completedFillColor={COLORS_V2.secondary.red}
        backgroundColor={`${COLORS_V2.secondary.red}80`}
        timerCompletionPercentage={40}
      />
    ),
  },
} satisfies GalleryEntry;
