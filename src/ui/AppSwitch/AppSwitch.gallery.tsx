import { useState } from 'react';
import { View } from 'react-native';

import type { GalleryEntry } from '@/ui/gallery/types';
import { SPACING } from '@/ui/theme';

import { AppSwitch } from '.';

function Live() {
  const [isOn, setIsOn] = useState(true);
  return (
    <View style={{ flexDirection: 'row', alignItems: 'center', gap: SPACING.s16 }}>
      {(['sm', 'md', 'lg'] as const).map((size) => (
        <AppSwitch key={size} aria-label={`Reminders ${size}`} size={size} isChecked={isOn} onToggle={setIsOn} />
      ))}
    </View>
  );
}

export default {
  about: 'Turns a setting on or off.',
  samples: {
    'Try it': Live,
    Off: () => <AppSwitch aria-label="Reminders" isChecked={false} onToggle={() => {}} />,
    Loading: () => <AppSwitch aria-label="Reminders" isChecked loading onToggle={() => {}} />,
    Disabled: () => <AppSwitch aria-label="Reminders" isChecked isDisabled onToggle={() => {}} />,
  },
} satisfies GalleryEntry;
